/*
 * Turns the raw lists of a doctor into texts and days ready to display. Language, translator and
 * date come in as arguments, and a missing list counts as an empty one.
 */
import { languageDisplayName, translateSpecialty } from "@/i18n/catalogTranslations";
import type { Translate } from "@/i18n/lookup";
import {
  type AvailabilitySchedule,
  type DoctorListing,
  holdsOn,
  type SpokenLanguage,
  toHourMinute,
} from "@/listing/doctorListing";

export const specialtiesOf = (doctor: DoctorListing | undefined, language: string, t: Translate) =>
  (doctor?.specialties ?? [])
    .map(({ name }) => translateSpecialty(name, language, t))
    .filter(Boolean)
    .join(", ");

export const languageNames = (spoken: readonly SpokenLanguage[] | undefined, language: string) =>
  (spoken ?? []).map(({ code, name }) => languageDisplayName(code, name, language)).join(", ");

/** The weekdays on which the doctor attends at that date, from Monday on, each with its blocks by their start. */
export function weeklyHours(rows: readonly AvailabilitySchedule[] = [], today: string) {
  // `filter` gives a new array, so sorting leaves the caller's rows as they were. Times are
  // compared as text, which needs two-digit hours: "09:00" comes before "10:30", but "9:00" would
  // come after it.
  const byStart = rows
    .filter((row) => holdsOn(row, today))
    .sort((one, other) => toHourMinute(one.start_time).localeCompare(toHourMinute(other.start_time)));
  // Filtering keeps the order of `byStart`, so the blocks of a day need no second sort.
  return [0, 1, 2, 3, 4, 5, 6]
    .map((weekday) => ({ weekday, blocks: byStart.filter((row) => row.weekday === weekday) }))
    .filter(({ blocks }) => blocks.length > 0);
}
