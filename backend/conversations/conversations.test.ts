import { expect, test } from "vitest";
import { runBackend } from "../testing";

test("a conversation, a recording and a draft open only to whom they belong", async () => {
  const { ask, read } = await runBackend();
  const [conversation] = await read("/api/conversations", { as: "patient" });
  const [draft, approved] = await read("/api/call-transcriptions", { as: "patient" });
  expect([draft.summary_text, draft.transcript_text, approved.summary_approved]).toEqual([null, null, true]);

  const report = (record: { id: number }, step: string) => `/api/call-transcriptions/${record.id}/${step}`;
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
    expect((await ask(path, { as, json })).status, `${as} ${path}`).toBe(status);
  }
});

test("an urgent consult reaches no doctor before it is paid", async () => {
  const { ask, read } = await runBackend();
  await ask("/api/doctor/on-call", { as: "doctor", method: "PUT", json: { on_call: true } });
  const { id } = await read("/api/urgent-consults/checkout", { as: "patient", json: {} });
  expect((await read(`/api/urgent-consults/${id}/paid`, { as: "patient", json: {} })).status).toBe("paying");
  expect((await read("/api/doctor/urgent-consults", { as: "doctor" })).waiting).toEqual([]);
  expect((await ask(`/api/urgent-consults/${id}`, { as: "family" })).status).toBe(404);
});
