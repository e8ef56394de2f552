import {
  doseMinutes,
  dosesOf,
  type MedicationDose,
  minutesOfDay,
  pendingDoses,
  setDoseTaken,
} from "@/health/doses";
import { RING_WINDOW_MINUTES, type Snoozes } from "@/health/medicationReminders";
import { type Medication, type MedicationPlan, withMark } from "@/health/medications";

export interface DueDose {
  medication: Medication;
  dose: MedicationDose;
}

export const snoozeKey = ({ medication, dose }: DueDose) => `${medication.id}@${dose.time}`;

const allPending = (medications: Medication[]): DueDose[] =>
  medications.flatMap((medication) => pendingDoses(medication).map((dose) => ({ medication, dose })));

export const firstPendingDose = (medications: Medication[] = []) => allPending(medications).at(0);

const notPutOff = (medications: Medication[], snoozes: Snoozes, now: Date) =>
  allPending(medications).filter((item) => now.getTime() >= (snoozes[snoozeKey(item)] ?? 0));

/** What has to be taken now: every dose of the earliest time that is due. Nothing stays due past midnight. */
export function dueDoses(medications: Medication[], snoozes: Snoozes, now = new Date()): DueDose[] {
  const minutesNow = minutesOfDay(now);
  const late = ({ dose }: DueDose) => minutesNow - (doseMinutes(dose.time) ?? Number.NaN);
  const due = notPutOff(medications, snoozes, now)
    .filter((item) => late(item) >= 0 && late(item) <= RING_WINDOW_MINUTES)
    .sort((one, other) => late(other) - late(one));
  return due.filter(({ dose }) => dose.time === due[0]?.dose.time);
}

/**
 * The doses of an alarm that still wait for an answer. In another tab or on another device they may have been
 * marked, put off or taken off the plan since it rang, and nobody may be asked to take them a second time.
 */
export function stillAsked(
  rang: DueDose[],
  medications: Medication[],
  snoozes: Snoozes,
  now = new Date(),
): DueDose[] {
  const waiting = new Set(notPutOff(medications, snoozes, now).map(snoozeKey));
  return rang.filter((item) => waiting.has(snoozeKey(item)));
}

/** The plan as it is once these doses are taken. */
export const withTaken = <Plan extends MedicationPlan>(plan: Plan, doses: DueDose[]): Plan =>
  doses.reduce((marked, { medication, dose }) => withMark(marked, medication.id, dose.time, true), plan);

/** The plan as a new day begins it. */
export function withoutMarks(plan: MedicationPlan): MedicationPlan {
  const unmark = (medication: Medication) =>
    dosesOf(medication).reduce((unmarked, { time }) => setDoseTaken(unmarked, time, false), medication);
  return { ...plan, reminders: plan.reminders.map(unmark) };
}
