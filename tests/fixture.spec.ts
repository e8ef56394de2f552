import { desktop, expect, test } from "./fixture";

test("an answer given after the backend's own is the one that counts", async ({ backend, request }) => {
  backend.answer("GET /api/i18n/de", async (_asked, proceed) =>
    Response.json({ ...(await (await proceed()).json()), complete: false }, { status: 202 }),
  );
  const answer = await request.get("/api/i18n/de");
  expect([answer.status(), await answer.json()]).toMatchObject([202, { complete: false, pending: false }]);
});

test("two people use one backend, and only the one who allows it is filmed", async ({
  page,
  signIn,
  secondPerson,
}) => {
  await signIn("patient");
  const doctor = await secondPerson("doctor", "/", { ...desktop, permissions: ["camera", "microphone"] });
  await expect(doctor).toHaveURL("/medico");
  await expect(page).toHaveURL("/paciente");

  const film = () =>
    navigator.mediaDevices.getUserMedia({ audio: true, video: true }).then(
      (stream) => stream.getTracks().length,
      (error) => error.name,
    );
  expect(await doctor.evaluate(film)).toBe(2);
  expect(await page.evaluate(film)).toBe("NotAllowedError");
});
