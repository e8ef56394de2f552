import { removeFromSession, writeSession } from "@/core/storage";

/** A doctor's question on its way from the home to the evidence search. */
export const EVIDENCE_QUESTION_KEY = "telau_evidence_q";
/** Begins the key of each person's menu. */
export const DIET_KEY_PREFIX = "telau_diet_";

/** Whoever uses this tab next finds nothing of what screens have left in it. */
export function forgetHealthData(): void {
  writeSession(EVIDENCE_QUESTION_KEY, undefined);
  removeFromSession(DIET_KEY_PREFIX);
}
