/**
 * Arithmetic on this device's calendar. Days are calendar days, not 24 hours, and weeks begin on Monday.
 * Every answer is the start of its day.
 */
const dayAt = (year: number, month: number, day: number) => new Date(year, month, day);

export const addDays = (date: Date, days: number) =>
  dayAt(date.getFullYear(), date.getMonth(), date.getDate() + days);

export const startOfDay = (date: Date) => addDays(date, 0);

/** 0 for Monday to 6 for Sunday, as the backend counts. */
export const weekdayOf = (date: Date) => (date.getDay() + 6) % 7;

export const startOfWeek = (date: Date) => addDays(date, -weekdayOf(date));

/** The first day of this month, or of one so many months on. */
export const startOfMonth = (date: Date, monthsOn = 0) =>
  dayAt(date.getFullYear(), date.getMonth() + monthsOn, 1);

export const endOfMonth = (date: Date, monthsOn = 0) => addDays(startOfMonth(date, monthsOn + 1), -1);

export const startOfQuarter = (date: Date, quartersOn = 0) =>
  startOfMonth(date, 3 * quartersOn - (date.getMonth() % 3));

export const endOfQuarter = (date: Date, quartersOn = 0) => addDays(startOfQuarter(date, quartersOn + 1), -1);

export const isSameDay = (one: Date, other: Date) =>
  startOfDay(one).getTime() === startOfDay(other).getTime();

/** So many days in a row. */
export const daysFrom = (first: Date, count: number) =>
  Array.from({ length: count }, (_, days) => addDays(first, days));

/** From Monday to Sunday. */
export function weekdayNames(locale: string, weekday: "long" | "short" | "narrow" = "long"): string[] {
  const names = new Intl.DateTimeFormat(locale, { weekday });
  return daysFrom(startOfWeek(new Date()), 7).map((day) => names.format(day));
}
