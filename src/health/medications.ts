import { type BackendAccess, listOf, request, requestJson } from "@/core/request";
import type { Translate } from "@/i18n/lookup";
import { type DosedMedication, setDoseTaken } from "./doses";
import { dotted } from "./freeText";

/** The times of the day that each person sets and that doses can follow, always in this order. */
export const DOSE_MOMENTS = ["desayuno", "almuerzo", "cena", "acostarse"] as const;
export type DoseMoment = (typeof DOSE_MOMENTS)[number];

/** One medicine of a person's plan, with today's doses. */
export interface Medication extends DosedMedication {
  id: number | string;
  medication_name: string;
  dosage?: string;
  /** The times or the moment as somebody wrote them: "08:00, 20:00", "por la noche". */
  time_of_day?: string;
  /** As it was written, perhaps in a prescription's shorthand. */
  frequency?: string;
  /** With any, the doses follow them and not `time_of_day`. */
  moments?: DoseMoment[];
  /** The doses' times, for as long as they are only the backend's suggestion. */
  times_suggested?: string[];
}

/** The moments that the doses follow, in the order of the day. */
export const momentsText = ({ moments }: Pick<Medication, "moments">, t: Translate) =>
  dotted(...DOSE_MOMENTS.map((moment) => moments?.includes(moment) && t(`mom_${moment}`)));

type Schedule = Pick<Medication, "frequency" | "moments" | "time_of_day" | "times_suggested">;

/** The moments, else the hours, set or only suggested. */
export const hoursText = (medication: Schedule, t: Translate) =>
  momentsText(medication, t) || medication.time_of_day || medication.times_suggested?.join(", ");

/** How often as well as when: hours alone would make a weekly medicine read as a daily one. */
export const scheduleText = (medication: Schedule, t: Translate) =>
  dotted(medication.frequency, hoursText(medication, t));

export interface MedicationPlan {
  /** The day that the doses' marks belong to. Only compared: its form is the backend's own. */
  date: string;
  reminders: Medication[];
}

export async function getMedicationPlan(access: BackendAccess): Promise<MedicationPlan> {
  const { date, reminders } = await requestJson<Partial<MedicationPlan>>(access, "/api/medications");
  return { date: date ?? "", reminders: listOf(reminders) };
}

/** A dose of today that was taken, or was not after all; without a time, the only one of the day. */
export type DoseMark = [id: Medication["id"], time: string | undefined, taken: boolean];

export const logDose = (access: BackendAccess, ...[id, time, taken]: DoseMark) =>
  request(access, "/api/medications/:id/log", {
    method: taken ? "POST" : "DELETE",
    params: { id },
    query: { dose: time || undefined },
  });

/** The plan as it is with that mark. */
export const withMark = <Plan extends MedicationPlan>(plan: Plan, ...[id, time, taken]: DoseMark): Plan => ({
  ...plan,
  reminders: plan.reminders.map((one) => (one.id === id ? setDoseTaken(one, time, taken) : one)),
});
