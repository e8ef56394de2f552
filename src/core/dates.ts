import { latinDigits } from "./text";

/**
 * Points in time as the backend writes them, and calendar dates as people and date fields do.
 * Some server times carry no zone: those are in UTC.
 */
export function parseServerTime(text: string | null | undefined): Date | undefined {
  if (!text) return undefined;
  const offset = /([+-]\d{2}):?(\d{2})$/;
  const time = new Date(/z/i.test(text) || offset.test(text) ? text.replace(offset, "$1:$2") : `${text}Z`);
  return Number.isNaN(time.getTime()) ? undefined : time;
}

/** The month on this device's calendar, as "2026-03"; "" without a time. */
export function monthKey(text: string | null | undefined): string {
  const time = parseServerTime(text);
  return time ? localDateKey(time).slice(0, -3) : "";
}

export function formatServerDate(text: string | null | undefined, locale: string, withTime = false): string {
  const time = parseServerTime(text);
  if (!time) return "—";
  return time.toLocaleString(locale, {
    day: "2-digit",
    month: "short",
    year: "numeric",
    ...(withTime && { hour: "2-digit", minute: "2-digit" }),
  });
}

export const isCalendarDate = (text: string) => /^\d{4}-\d\d-\d\d$/.test(text);

/** A calendar date ("2026-03-09") as that day on this device; anything else as the browser reads it. */
export function parseDocDate(value: string): Date {
  if (!isCalendarDate(value)) return new Date(value);
  const [year, month, day] = value.split("-").map(Number);
  return new Date(year!, month! - 1, day);
}

/** A month as it is typed where the browser has no field for one: "2027-01" for "01/2027". Nothing for what is none. */
export function typedMonth(text: string): string | undefined {
  const [, first = "", second = ""] = /^(\d+)\D+(\d+)$/.exec(latinDigits(text.trim())) ?? [];
  const [year, month] = first.length === 4 ? [first, second] : [second, first];
  const key = `${year}-${month.padStart(2, "0")}`;
  return /^\d{4}-(0[1-9]|1[0-2])$/.test(key) ? key : undefined;
}

const twoDigits = (number: number) => String(number).padStart(2, "0");

/** The calendar date here, as "2026-03-09". A text without a zone is a local time, unlike a server time. */
export function localDateKey(when: Date | string): string {
  const date = new Date(when);
  return `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}

export const localToday = () => localDateKey(new Date());

/** Now, as a date-and-time field wants it: "2026-03-09T08:30". */
export function localDateTimeNow(): string {
  const now = new Date();
  return `${localDateKey(now)}T${twoDigits(now.getHours())}:${twoDigits(now.getMinutes())}`;
}

/** Whole years on a day; nothing for a date of birth that can't be read. */
export function ageOn(day: Date, birth: Date): number | undefined {
  if (Number.isNaN(birth.getTime())) return undefined;
  const birthday = new Date(day.getFullYear(), birth.getMonth(), birth.getDate());
  return day.getFullYear() - birth.getFullYear() - (day < birthday ? 1 : 0);
}

/** A calendar date or a moment for a reader; "" for what is neither. */
export function formatDocDate(
  value: string | null | undefined,
  locale?: string,
  form?: Intl.DateTimeFormatOptions,
) {
  const date = value ? parseDocDate(value) : undefined;
  return date && !Number.isNaN(date.getTime()) ? new Intl.DateTimeFormat(locale, form).format(date) : "";
}

/**
 * The locale with its dates in the Gregorian calendar: fields, pickers and the backend have no other, and days of two
 * calendars side by side are taken for each other.
 */
export function gregorian(locale: string): string {
  const { calendar } = new Intl.DateTimeFormat(locale).resolvedOptions();
  return calendar === "gregory" ? locale : new Intl.Locale(locale, { calendar: "gregory" }).toString();
}

/** As dates are written where this device is at home, whatever language the interface speaks. */
export const DEVICE_LOCALE = gregorian(new Intl.DateTimeFormat().resolvedOptions().locale);

export const SHORT_DAY = { day: "numeric", month: "short" } as const;
export const SHORT_DATE = { ...SHORT_DAY, year: "numeric" } as const;
export const LONG_DATE = { day: "numeric", month: "long", year: "numeric" } as const;
export const CLOCK_TIME = { hour: "2-digit", minute: "2-digit" } as const;
/** "9 mar, 09:30". */
export const SHORT_MOMENT = { ...SHORT_DAY, ...CLOCK_TIME } as const;
