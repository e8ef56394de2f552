import { expect, test } from "vitest";
import { runBackend } from "../../testing";

function pictureForm(fields: Record<string, string> = {}) {
  const body = new FormData();
  for (const [name, value] of Object.entries(fields)) body.append(name, value);
  body.append("file", new File(["png"], "a.png", { type: "image/png" }));
  return body;
}

test("portrait, map link and office photos reach the listing from wherever they were changed", async () => {
  const { read } = await runBackend();
  const as = "doctor";
  const { avatar_url } = await read("/api/doctors/me/avatar", { as, body: pictureForm() });
  const [photo] = await read("/api/doctors/google-profile/me/photos/2", { as, body: pictureForm() });
  const google_maps_url = "https://maps.app.goo.gl/abc";
  await read("/api/doctors/google-profile/me", { as, method: "PUT", json: { google_maps_url } });

  expect(await read("/api/doctors/me", { as })).toMatchObject({
    avatar_url,
    google_maps_url,
    office_photos: [photo.photo_url],
  });
  expect(await read("/api/doctor-profile", { as })).toMatchObject({
    profile_picture_url: avatar_url,
    google_maps_url,
  });

  const patched = await read("/api/doctors/me", {
    as,
    method: "PATCH",
    json: { phone: null, avatar_url: null },
  });
  expect(patched).toMatchObject({ phone: "", avatar_url: null, clinic_name: "Consulta Martín Soler" });
  expect(await read("/api/doctor-profile", { as })).not.toHaveProperty("profile_picture_url");
});

test("profile and listing tell the same years of experience, and an empty listing takes the profile's", async () => {
  const { read } = await runBackend();
  const told = async (as: string) => [
    (await read("/api/doctor-profile", { as })).years_of_experience,
    (await read("/api/doctors/me", { as })).years_experience,
  ];
  const profile = { first_name: "Elena", years_of_experience: 15 };
  await read("/api/doctor-profile", { as: "doctor", method: "PUT", json: profile });
  expect(await told("doctor")).toEqual([15, 15]);
  await read("/api/doctors/me", { as: "doctor", method: "PATCH", json: { years_experience: 16 } });
  await read("/api/doctors/me/avatar", { as: "doctor", body: pictureForm() });
  expect(await told("doctor")).toEqual([16, 16]);

  await read("/api/doctors/me", { as: "pending", json: { full_name: "Javier", specialty_ids: [1] } });
  expect(await told("pending")).toEqual([6, 6]);
});

test("a verifier is given no other papers than pictures and PDF", async () => {
  const { ask } = await runBackend();
  const statusOf = async (name: string, type: string) => {
    const body = new FormData();
    body.append("media_type", "certificate");
    body.append("file", new File(["x"], name, { type }));
    return (await ask("/api/doctor-profile/media", { as: "pending", body })).status;
  };
  expect(await statusOf("certificado.exe", "application/x-msdownload")).toBe(415);
  expect(await statusOf("certificado.pdf", "application/pdf")).toBe(201);
  expect(await statusOf("certificado.jpg", "")).toBe(201);
});

test("nobody writes into another doctor's records, and without a listing there are no hours or fees", async () => {
  const { ask, read } = await runBackend();
  const [block] = await read("/api/doctors/me/schedule", { as: "doctor" });
  const { educations } = await read("/api/doctor-profile", { as: "doctor" });
  const upload = (as?: string) =>
    ask("/api/doctor-profile/media?user_id=med-elena", {
      as,
      body: pictureForm({ media_type: "certificate" }),
    });

  const answers = await Promise.all([
    upload(),
    upload("pending"),
    ask("/api/doctor-profile", { as: "patient" }),
    ask(`/api/doctor-profile/education/${educations[0].id}`, { as: "pending", method: "DELETE" }),
    ask(`/api/doctors/me/schedule/${block.id}`, { as: "pending", method: "DELETE" }),
    ask("/api/doctors/me/fees", { as: "pending" }),
  ]);
  expect(answers.map(({ status }) => status)).toEqual([401, 403, 403, 404, 404, 404]);
});
