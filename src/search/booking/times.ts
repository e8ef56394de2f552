import { CLOCK_TIME, parseServerTime } from "@/core/dates";
import { capFirst } from "@/i18n/capFirst";
import type { Translate } from "@/i18n/lookup";
import { isKnownZone, SCHEDULE_TIME_ZONES, zoneCity, zoneName } from "@/listing/timeZones";
import type { BookingSlot } from "./api";

const written = (instant: string | undefined, locale: string, options: Intl.DateTimeFormatOptions) =>
  parseServerTime(instant)?.toLocaleString(locale, options) ?? "—";

/** "09:30". */
export const timeIn = (instant: string, locale: string, timeZone: string) =>
  written(instant, locale, { ...CLOCK_TIME, timeZone });

/** "lunes, 9 de marzo". */
export const longDateIn = (instant: string, locale: string, timeZone: string) =>
  written(instant, locale, { weekday: "long", day: "numeric", month: "long", timeZone });

/** "Lun, 9 mar, 09:30", on the device's clock. */
export const shortMoment = (instant: string | undefined, locale: string) =>
  capFirst(written(instant, locale, { weekday: "short", day: "numeric", month: "short", ...CLOCK_TIME }));

/** Under the day on which each begins in that zone, such as "2026-03-09". */
export function slotsByDay(slots: readonly BookingSlot[], timeZone: string): Map<string, BookingSlot[]> {
  const calendar = new Intl.DateTimeFormat("en", {
    timeZone,
    year: "numeric",
    month: "2-digit",
    day: "2-digit",
  });
  const days = new Map<string, BookingSlot[]>();
  for (const slot of slots) {
    const parts = calendar.formatToParts(parseServerTime(slot.start));
    const day = ["year", "month", "day"]
      .map((wanted) => parts.find(({ type }) => type === wanted)?.value)
      .join("-");
    days.set(day, [...(days.get(day) ?? []), slot]);
  }
  return days;
}

/** The device's zone, the doctor's, then the usual ones; each once. */
export function zoneChoices(deviceZone: string, doctorZone: string | undefined, t: Translate) {
  const zones = new Set([
    deviceZone,
    ...(isKnownZone(doctorZone) ? [doctorZone] : []),
    ...SCHEDULE_TIME_ZONES,
  ]);
  return [...zones].map((value) => {
    const whose =
      value === deviceZone ? "book_timezone_browser" : value === doctorZone && "book_timezone_doctor";
    return { value, label: whose ? `${t(whose)} · ${zoneCity(value)}` : zoneName(value) };
  });
}
