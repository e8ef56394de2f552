import { endOfMonth, endOfQuarter, startOfMonth, startOfQuarter } from "@/core/calendar";
import { localDateKey } from "@/core/dates";

/** The periods that a tax adviser asks for, on this device's calendar. Both ends belong to them. */
export function exportPeriods(today: Date) {
  const year = today.getFullYear();
  return (
    [
      ["month", startOfMonth(today), endOfMonth(today)],
      ["prev_month", startOfMonth(today, -1), endOfMonth(today, -1)],
      ["quarter", startOfQuarter(today), endOfQuarter(today)],
      ["prev_quarter", startOfQuarter(today, -1), endOfQuarter(today, -1)],
      ["year", new Date(year, 0, 1), new Date(year, 11, 31)],
      ["prev_year", new Date(year - 1, 0, 1), new Date(year - 1, 11, 31)],
    ] as const
  ).map(([id, first, last]) => ({ id, from: localDateKey(first), to: localDateKey(last) }));
}
