import { ageOn, parseDocDate } from "@/core/dates";
import type { TextKey, Translate } from "@/i18n/lookup";
import { factKey } from "./facts";
import { NONE_WORDS, splitItems } from "./freeText";
import type { Medication } from "./medications";
import { EMPTY_PATIENT_PROFILE, type PatientProfile } from "./patientProfile";

type Profile = Partial<PatientProfile>;

/** Stands for a blood group that is not known, in every language. */
export const NO_BLOOD_TYPE = "N/D";

/** Whole years by the calendar; nothing without a date of birth that can be one. */
export function ageOf({ date_of_birth }: Profile, today = new Date()): number | undefined {
  const age = date_of_birth ? ageOn(today, parseDocDate(date_of_birth)) : undefined;
  return age !== undefined && age >= 0 ? age : undefined;
}

interface BodyMassIndex {
  /** With one decimal; absent without weight or height. */
  value?: string;
  label: TextKey;
}

/** In centimetres. "1.70" was typed as metres. */
export const LEAST_HEIGHT = 20;

/** The class follows the rounded value, so that the two never disagree. */
export function bodyMassIndexOf({ weight, height }: Profile): BodyMassIndex {
  const kilograms = Number.parseFloat(weight ?? "");
  const centimetres = Number.parseFloat(height ?? "");
  if (!(kilograms > 0 && centimetres >= LEAST_HEIGHT)) return { label: "insufficient_data" };
  const value = (kilograms / (centimetres / 100) ** 2).toFixed(1);
  const index = Number(value);
  return {
    value,
    label: index < 18.5 ? "underweight" : index < 25 ? "healthy" : index < 30 ? "overweight" : "obesity",
  };
}

/** The medicines that a profile names. The backend's own list holds over the written one, also when it is empty. */
export const medicationNamesOf = (
  { active_medications, current_medications }: Profile,
  without?: string[],
) =>
  Array.isArray(active_medications)
    ? active_medications.map((name) => String(name ?? "").trim()).filter(Boolean)
    : splitItems(current_medications, { at: "commas", without });

/**
 * The medicines that only the profile names. Just an exact repeat of the plan is left out, with its dose or without:
 * "Enalapril/Hidroclorotiazida" is another medicine than "Enalapril". Without a plan, all that is known to be taken.
 */
export function unplannedOf(
  profile: Pick<Profile, "active_medications" | "current_medications">,
  plan: readonly Partial<Pick<Medication, "medication_name" | "dosage">>[] | undefined,
): string[] {
  const known = new Set(NONE_WORDS);
  for (const { medication_name, dosage = "" } of plan ?? []) {
    known.add(factKey(medication_name)).add(factKey(`${medication_name} ${dosage}`));
  }
  // The backend's list repeats the plan as it was when the profile was read: a medicine may have gone since.
  const written = plan && profile.current_medications;
  const named = written === undefined ? medicationNamesOf(profile) : splitItems(written);
  return named.filter((name) => !known.has(factKey(name)) && known.add(factKey(name)));
}

/** "No especificado" is stored in Spanish and shown in the reader's language; any other value as it is. */
export const orUnspecified = (value: string | null | undefined, t: Translate) =>
  !value || value === EMPTY_PATIENT_PROFILE.organ_donor ? t("not_specified") : value;

export const displayNameOf = (profile: Profile | undefined, username: string | undefined, t: Translate) =>
  profile?.full_name || username || t("default_patient_name");
