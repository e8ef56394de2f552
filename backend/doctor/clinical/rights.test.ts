import { expect, test } from "vitest";
import { DEMO_IDS } from "../../demo/people";
import { runBackend } from "../../testing";

test("the clinical tools reach only a doctor's own patients, templates and alerts", async () => {
  const { ask, read } = await runBackend();
  const [template] = await read("/api/scribe/my-templates", { as: "doctor" });
  const [alert] = await read("/api/medical/notifications", { as: "doctor" });
  const body = new FormData();
  for (const field of ["file", "audio_file"]) body.append(field, new File(["x"], "x"));
  body.append("patient_id", DEMO_IDS.verifier);

  const answers = await Promise.all([
    ask("/api/calculators/auto_fill", { as: "patient" }),
    ask(`/api/calculators/auto_fill?patient_id=${DEMO_IDS.verifier}`, { as: "doctor" }),
    ask(`/api/patients/${DEMO_IDS.verifier}/documents`, { as: "doctor", body }),
    ask("/api/call-transcriptions/in-person", { as: "doctor", body }),
    ask(`/api/scribe/my-templates/${template.id}`, { as: "pending", method: "DELETE" }),
    ask(`/api/medical/notifications/${alert.id}`, { as: "pending", method: "PATCH", json: {} }),
  ]);
  expect(answers.map(({ status }) => status)).toEqual([403, 404, 404, 404, 404, 404]);
});
