/*
 * Runs the backend through its HTTP routes to check who gets to see a patient's record. The tests
 * cover the PIN on public links, the alerts a doctor receives, and the choice of doctors to share
 * with. Each test starts a backend of its own, and within a test the order of the requests
 * matters, since later expectations build on earlier changes.
 */
import { expect, test } from "vitest";
import { DAY, MINUTE } from "../../clock";
import { DEMO_IDS } from "../../demo/people";
import { runBackend } from "../../testing";

const as = "patient";

test("the full record opens by PIN alone, and guessing locks every link for a quarter of an hour", async () => {
  const { ask, read, services } = await runBackend();
  const emergency = `/api/public/emergency/${(await read("/api/patient/profile", { as })).emergency_url.split("/").pop()}`;
  const open = (link: string, pin: string) => ask(`${link}/full`, { headers: { "X-History-Pin": pin } });
  // No PIN has been set yet, so the full record is refused with a code that tells this case from a
  // wrong PIN.
  expect(await (await open(emergency, "")).json()).toEqual({ detail: { code: "no_pin" } });
  expect(await read(emergency)).not.toHaveProperty("email");
  // The link works by its own token; the patient's id in its place finds nothing.
  expect((await ask(`/api/public/emergency/${DEMO_IDS.patient}`)).status).toBe(404);

  await ask("/api/me/history-pin", { as, method: "PUT", json: { pin: "0042" } });
  const { url } = await read("/api/followup/links", { as, method: "POST" });
  const followUp = `/api/public/followup/${url.split("/").pop()}`;
  // The PIN is compared as text, so "42" is not "0042". Five misses reach the limit.
  for (let guess = 0; guess < 5; guess++) expect((await open(emergency, "42")).status).toBe(401);
  // The right PIN on the other link is refused too, because the attempts are counted for the
  // patient.
  expect((await open(followUp, "0042")).status).toBe(429);

  // A negative span moves the clock forward, here one minute past the lock of fifteen.
  services.clock.set(services.clock.ago(-16 * MINUTE));
  expect((await open(followUp, "0042")).status).toBe(200);
  services.clock.set(services.clock.ago(-30 * DAY));
  // Thirty days on, the follow-up link itself is gone, whatever the PIN.
  expect((await open(followUp, "0042")).status).toBe(404);
});

test("a new reading rings the doctor's bell only while the patient shares", async () => {
  const { ask, read } = await runBackend();
  const bell = () => read("/api/doctor/alerts", { as: "doctor" });
  const weigh = (value1: number) => ask("/api/health/readings", { as, json: { kind: "weight", value1 } });
  // Alerts already there are marked as read first, so the one counted below comes from the new
  // weight.
  await ask("/api/doctor/alerts/read", { as: "doctor", json: {} });

  await weigh(61);
  expect(await bell()).toMatchObject({ unread: 1 });
  await ask(`/api/followup/doctors/${DEMO_IDS.doctor}`, { as, method: "PUT", json: { share: false } });
  await weigh(60);
  // Zero also means that the alert of the first weight no longer counts once sharing is off.
  expect(await bell()).toMatchObject({ unread: 0 });
});

test("a patient shares with every doctor booked, also one without an account, and with nobody else", async () => {
  const { ask, read } = await runBackend();
  const list = async () => read("/api/followup/doctors", { as });
  const share = async (id: string) =>
    (await ask(`/api/followup/doctors/${id}`, { as, method: "PUT", json: { share: true } })).status;
  const [, booked] = await list();
  expect(booked).toMatchObject({ name: "Nadia Benali Romero", shared: false });

  expect(await share(booked.doctor_user_id)).toBe(200);
  // Compared in full, to show that sharing changes nothing else in the entry.
  expect((await list())[1]).toEqual({ ...booked, shared: true });
  for (const stranger of [DEMO_IDS.pending, DEMO_IDS.family, "listing-12"])
    expect(await share(stranger)).toBe(404);
});
