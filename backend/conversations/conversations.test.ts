/*
 * Runs a whole backend for each test and checks who may reach what: records over HTTP, an unpaid
 * consult, and the ringing of a call over real sockets. The accounts are named by role, such as
 * "patient" or "family", and the requests go through the helpers of runBackend.
 */
import { once } from "node:events";
import { expect, test } from "vitest";
import { WebSocket } from "ws";
import { DEMO_IDS } from "../demo/people";
import { runBackend } from "../testing";
import { linesOf } from "./lines";

test("a conversation, a recording and a draft open only to whom they belong", async () => {
  const { ask, read } = await runBackend();
  const [conversation] = await read("/api/conversations", { as: "patient" });
  const [draft, approved] = await read("/api/call-transcriptions", { as: "patient" });
  // The patient sees that a draft exists but gets null for its texts until the doctor approves it.
  expect([draft.summary_text, draft.transcript_text, approved.summary_approved]).toEqual([null, null, true]);

  const report = (record: { id: number }, step: string) => `/api/call-transcriptions/${record.id}/${step}`;
  // Each row holds account, path, JSON body and expected status: 404 for what is not theirs, 403
  // for a step their role may not take, 422 for a missing attestation and 409 for a report already
  // approved.
  const attempts = [
    ["family", `/api/conversations/${conversation.id}/messages`, undefined, 404],
    ["pending", "/api/conversations", { patient_id: conversation.patient_id }, 404],
    ["patient", `/api/conversations/${conversation.id}/video-call`, {}, 403],
    ["patient", `/api/conversations/${conversation.id}/video-call/process-recording`, {}, 403],
    ["family", report(approved, "audio"), undefined, 404],
    ["patient", report(draft, "clinical-report.pdf"), undefined, 403],
    ["patient", report(draft, "approve"), { attest: true }, 403],
    ["doctor", report(draft, "approve"), { attest: false }, 422],
    ["doctor", report(approved, "approve"), { attest: true }, 409],
    ["pending", `/api/doctor/followup/${conversation.patient_id}`, undefined, 404],
  ] as const;
  for (const [as, path, json, status] of attempts) {
    // The second argument of expect names the failing row, as a bare status would not tell which
    // one it was.
    expect((await ask(path, { as, json })).status, `${as} ${path}`).toBe(status);
  }
});

test("an urgent consult reaches no doctor before it is paid", async () => {
  const { ask, read } = await runBackend();
  // With a doctor on call, the empty waiting list below can be put down to the missing payment.
  await ask("/api/doctor/on-call", { as: "doctor", method: "PUT", json: { on_call: true } });
  const { id } = await read("/api/urgent-consults/checkout", { as: "patient", json: {} });
  // Calling this address does not count as paying: the checkout page was not used, so the consult
  // stays at "paying".
  expect((await read(`/api/urgent-consults/${id}/paid`, { as: "patient", json: {} })).status).toBe("paying");
  expect((await read("/api/doctor/urgent-consults", { as: "doctor" })).waiting).toEqual([]);
  expect((await ask(`/api/urgent-consults/${id}`, { as: "family" })).status).toBe(404);
});

test.each(["CALL_ACCEPTED", "CALL_REJECTED"])(
  "after %s in one tab, only the other stops ringing",
  async (action) => {
    const { port, tokenOf, services, people } = await runBackend();
    // Opens one tab: it connects, proves its account with the first frame and notes the type of
    // what it hears by its action.
    async function open(account: string) {
      const socket = new WebSocket(`ws://127.0.0.1:${port}/api/ws`);
      const heard: string[] = [];
      socket.on("message", (frame) => heard.push(JSON.parse(String(frame)).action));
      await once(socket, "open");
      const send = (frame: object) => socket.send(JSON.stringify(frame));
      send({ action: "auth", token: tokenOf(account) });
      return { heard, send };
    }
    const [doctor, first, second] = await Promise.all([open("doctor"), open("patient"), open("patient")]);
    // An open socket has not yet been admitted. The call may be answered only when all three lines
    // are registered, or the second tab could miss the cancellation.
    await expect.poll(() => people.all.flatMap((person) => [...linesOf(services, person)])).toHaveLength(3);

    first.send({ action, target_user: DEMO_IDS.doctor });
    await expect.poll(() => doctor.heard).toEqual([action]);
    doctor.send({ action: "TYPING", target_user: DEMO_IDS.patient });
    // TYPING reaches both tabs after the answer, so it serves as an end mark: had the first tab
    // been sent a cancellation, it would stand before it.
    await expect.poll(() => [first.heard, second.heard]).toEqual([["TYPING"], ["CALL_CANCELLED", "TYPING"]]);
  },
);
