import { expect, test } from "vitest";
import { DAY, MINUTE } from "../../clock";
import { DEMO_IDS } from "../../demo/people";
import { runBackend } from "../../testing";

const as = "patient";

test("the full record opens by PIN alone, and guessing locks every link for a quarter of an hour", async () => {
  const { ask, read, services } = await runBackend();
  const emergency = `/api/public/emergency/${(await read("/api/patient/profile", { as })).emergency_url.split("/").pop()}`;
  const open = (link: string, pin: string) => ask(`${link}/full`, { headers: { "X-History-Pin": pin } });
  expect(await (await open(emergency, "")).json()).toEqual({ detail: { code: "no_pin" } });
  expect(await read(emergency)).not.toHaveProperty("email");
  expect((await ask(`/api/public/emergency/${DEMO_IDS.patient}`)).status).toBe(404);

  await ask("/api/me/history-pin", { as, method: "PUT", json: { pin: "0042" } });
  const { url } = await read("/api/followup/links", { as, method: "POST" });
  const followUp = `/api/public/followup/${url.split("/").pop()}`;
  for (let guess = 0; guess < 5; guess++) expect((await open(emergency, "42")).status).toBe(401);
  expect((await open(followUp, "0042")).status).toBe(429);

  services.clock.set(services.clock.ago(-16 * MINUTE));
  expect((await open(followUp, "0042")).status).toBe(200);
  services.clock.set(services.clock.ago(-30 * DAY));
  expect((await open(followUp, "0042")).status).toBe(404);
});

test("a new reading rings the doctor's bell only while the patient shares", async () => {
  const { ask, read } = await runBackend();
  const bell = () => read("/api/doctor/alerts", { as: "doctor" });
  const weigh = (value1: number) => ask("/api/health/readings", { as, json: { kind: "weight", value1 } });
  await ask("/api/doctor/alerts/read", { as: "doctor", json: {} });

  await weigh(61);
  expect(await bell()).toMatchObject({ unread: 1 });
  await ask(`/api/followup/doctors/${DEMO_IDS.doctor}`, { as, method: "PUT", json: { share: false } });
  await weigh(60);
  expect(await bell()).toMatchObject({ unread: 0 });
});
