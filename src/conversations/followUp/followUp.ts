import { backendKey, type Translate } from "@/i18n/lookup";
import type { Tone } from "@/ui/display/tone";
import type { DoseState, FollowedMedication, FollowedPatient } from "../followUpRecord";

/** In the order of the chips and the charts. */
export const ReadingKinds = ["blood_pressure", "glucose", "weight"] as const;

export const kindName = (kind: string, t: Translate) => t(backendKey(`followup_kind_${kind}`), kind);

export function latestReadings({ latest }: FollowedPatient) {
  return ReadingKinds.flatMap((kind) => {
    const display = latest?.[kind]?.display;
    return display ? [{ kind, display }] : [];
  });
}

export function adherenceTone(pct: number | undefined): Tone {
  if (pct === undefined) return "neutral";
  if (pct >= 80) return "success";
  return pct >= 50 ? "warning" : "danger";
}

/** With the doses behind the percentage, where they are given. */
export function adherenceText({ adherence = {} }: FollowedPatient, t: Translate): string {
  const { pct, taken, expected } = adherence;
  if (pct === undefined) return t("followup_no_meds");
  if (taken === undefined || expected === undefined) return `${t("followup_medication")}: ${pct} %`;
  return t("followup_adherence", { pct, taken, expected });
}

const DAY_MS = 86_400_000;

/** Counts spans of 24 hours, not days of the calendar. */
export function relativeDay(moment: string | undefined, t: Translate, now = Date.now()): string {
  const days = Math.floor((now - Date.parse(moment ?? "")) / DAY_MS);
  if (Number.isNaN(days)) return t("followup_never");
  if (days <= 0) return t("followup_today");
  return days === 1 ? t("followup_yesterday") : t("followup_days_ago", { count: days });
}

export const doseStateOn = (medication: FollowedMedication, date: string): DoseState =>
  medication.days?.[date] ?? "none";

export const isTakenSeveralTimes = ({ doses = 1 }: FollowedMedication) => doses > 1;

export function doseStateLabel(medication: FollowedMedication, date: string, t: Translate): string {
  const state = doseStateOn(medication, date);
  const label = t(backendKey(`followup_dose_${state}`), state);
  if (state !== "partial" || !isTakenSeveralTimes(medication)) return label;
  const count = t("followup_dose_count", { taken: medication.counts?.[date] ?? 0, total: medication.doses });
  return `${label} (${count})`;
}
