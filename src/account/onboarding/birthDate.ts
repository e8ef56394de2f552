/** What the three lists of a date hold; empty while nothing is chosen. */
export interface DateParts {
  day: string;
  month: string;
  year: string;
}

/** Days of the chosen month; 31 while month or year is open. */
export function daysOf({ month, year }: Pick<DateParts, "month" | "year">): number {
  return month && year ? new Date(Date.UTC(Number(year), Number(month), 0)).getUTCDate() : 31;
}

export function splitDate(value: string): DateParts {
  const [year = "", month = "", day = ""] = value.split("-");
  const plain = (part: string) => (Number(part) ? String(Number(part)) : "");
  return { day: plain(day), month: plain(month), year };
}

export const isComplete = (parts: DateParts) => Boolean(parts.day && parts.month && parts.year);

/** Lowers a day that the chosen month does not have. */
export function fitDay(parts: DateParts): DateParts {
  return isComplete(parts) ? { ...parts, day: String(Math.min(Number(parts.day), daysOf(parts))) } : parts;
}

/** The ISO date; the empty text until all three are chosen. */
export function joinDate(parts: DateParts): string {
  if (!isComplete(parts)) return "";
  return `${parts.year}-${parts.month.padStart(2, "0")}-${parts.day.padStart(2, "0")}`;
}
