/** One intake of a medication today. Without a time it is due at any hour. */
export interface MedicationDose {
  time?: string;
  taken: boolean;
  taken_time?: string;
}

/** What the dose rules read of a medication. */
export interface DosedMedication {
  doses?: MedicationDose[];
  taken_today?: boolean;
  as_needed?: boolean;
  doses_taken?: number;
  doses_total?: number;
}

const LOOK_AHEAD_MINUTES = 60;

export function doseMinutes(time: string | undefined): number | undefined {
  const [hours, minutes] = (time ?? "").split(":").map(Number);
  return hours === undefined || minutes === undefined || Number.isNaN(hours + minutes)
    ? undefined
    : hours * 60 + minutes;
}

export const minutesOfDay = (now: Date) => now.getHours() * 60 + now.getMinutes();

export function dosesOf(medication: DosedMedication): MedicationDose[] {
  return medication.doses?.length ? medication.doses : [{ taken: Boolean(medication.taken_today) }];
}

/** Doses still to come after the last one taken: an earlier one that was left out is not asked for again. */
export function pendingDoses(medication: DosedMedication): MedicationDose[] {
  const doses = dosesOf(medication);
  return doses.slice(doses.findLastIndex((dose) => dose.taken) + 1);
}

/** The last dose due by now or within the hour; with none due, the first one still to come. */
export function nextDueDose(medication: DosedMedication, now = new Date()): MedicationDose | undefined {
  const pending = pendingDoses(medication);
  const limit = minutesOfDay(now) + LOOK_AHEAD_MINUTES;
  return pending.findLast((dose) => (doseMinutes(dose.time) ?? 0) <= limit) ?? pending[0];
}

export function lastTakenDose(medication: DosedMedication): MedicationDose | undefined {
  return dosesOf(medication).findLast((dose) => dose.taken);
}

/** The medication as it is once that dose is marked. The caller raises `telau:medications-changed`. */
export function setDoseTaken<M extends DosedMedication>(
  medication: M,
  time: string | undefined,
  taken: boolean,
): M {
  const doses = dosesOf(medication).map((dose) => (dose.time === time ? { ...dose, taken } : dose));
  const count = doses.filter((dose) => dose.taken).length;
  return {
    ...medication,
    doses,
    doses_taken: count,
    doses_total: doses.length,
    taken_today: count === doses.length,
  };
}

/** How many of today's planned doses are taken; medicines taken only when needed do not count. */
export function dosesSummary(medications: DosedMedication[] | undefined) {
  const doses = (medications ?? []).filter((medication) => !medication.as_needed).flatMap(dosesOf);
  return { taken: doses.filter((dose) => dose.taken).length, total: doses.length };
}
