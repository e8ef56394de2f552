import { parseServerTime } from "@/core/dates";
import type { Translate } from "@/i18n/lookup";
import type { FamilyAlert } from "./api";

const URGENT_FOR_MS = 86_400_000;

/** Nobody has taken charge, and it is less than a day old. */
export function isUrgentAlert(alert: FamilyAlert, now = Date.now()): boolean {
  const raised = parseServerTime(alert.created_at);
  return !alert.handled && raised !== undefined && now - raised.getTime() < URGENT_FOR_MS;
}

export function alertTitle({ kind, source, patient_name }: FamilyAlert, t: Translate): string {
  const name = patient_name || t("caregiver_patient");
  if (kind === "fall") return t("alert_title_fall", { name });
  return t(source === "alexa" ? "alert_title_alexa" : "alert_title_sos", { name });
}

export function alertCallsText({ calls = [] }: FamilyAlert, t: Translate): string {
  const attempts = calls.map(({ name, result }) => {
    if (result === "emergency") return t("alert_call_emergency");
    if (result === "cancelled") return t("alert_call_cancelled");
    if (result === "helped") return `${name || "—"}: ${t("alert_call_helped")}`;
    return `${name || "—"}: ${t(result === "answered" ? "alert_call_answered" : "alert_call_no_answer")}`;
  });
  return attempts.join(" · ");
}

/** How an alert stands, for the history. */
export function alertOutcomeText(alert: FamilyAlert, t: Translate): string {
  const { handled, resolution, handled_by_me, handled_by_name: name } = alert;
  if (!handled) return t("alert_pending");
  if (resolution === "cancelled") return t("alert_resolved_fine");
  if (resolution === "helped" && !name) return t("alert_resolved_helped");
  if (handled_by_me) return t("alert_taken_me");
  return name ? t("alert_taken_by", { name }) : t("alert_taken_other");
}
