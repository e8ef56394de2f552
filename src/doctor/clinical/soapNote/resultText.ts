import type { Translate } from "@/i18n/lookup";
import type { SoapNoteResult } from "./api";

/** "J02.9 (Faringitis)", or the one of the two that is known. */
export const withRemark = (thing = "", remark = "") =>
  thing && remark ? `${thing} (${remark})` : thing || remark;

/** What the copy button puts into the clipboard: the shown document in a few plain lines. */
export function resultText(result: SoapNoteResult, view: "soap" | "patient_sheet", t: Translate): string {
  if (view === "soap") {
    const { subjective = "", objective = "", assessment = "", plan = "" } = result.soap_note;
    return `S: ${subjective}\nO: ${objective}\nA: ${assessment}\nP: ${plan}`;
  }
  const { simple_diagnosis, medication_schedule = [] } = result.patient_clear_sheet ?? {};
  const meds = medication_schedule.map(({ medication, timing }) => withRemark(medication, timing)).join(", ");
  const text = t("scribe_copy_sheet", { diagnosis: simple_diagnosis, meds });
  // They stand in the last line, which would say "none" without them.
  return meds ? text : text.replace(/\n.*$/, "");
}
