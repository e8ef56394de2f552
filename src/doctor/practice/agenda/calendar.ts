import {
  addDays,
  daysFrom,
  endOfMonth,
  startOfDay,
  startOfMonth,
  startOfWeek,
  weekdayOf,
} from "@/core/calendar";
import { localDateKey } from "@/core/dates";
import { type AgendaEntry, startOf } from "./agenda";

export const CALENDAR_VIEWS = ["month", "week", "day", "agenda"] as const;
export type CalendarView = (typeof CALENDAR_VIEWS)[number];

const UPCOMING_DATES = 14;

export function entriesByDay(entries: readonly AgendaEntry[]): Map<string, AgendaEntry[]> {
  const days = new Map<string, AgendaEntry[]>();
  for (const entry of entries) {
    const key = localDateKey(entry.scheduled_at);
    const day = days.get(key);
    if (day) day.push(entry);
    else days.set(key, [entry]);
  }
  return days;
}

/** Whole weeks from Monday that cover the month. */
export function monthGrid(cursor: Date): Date[] {
  const first = startOfMonth(cursor);
  const weeks = Math.ceil((weekdayOf(first) + endOfMonth(cursor).getDate()) / 7);
  return daysFrom(startOfWeek(first), weeks * 7);
}

export const movedCursor = (cursor: Date, view: CalendarView, step: 1 | -1) =>
  view === "month" ? startOfMonth(cursor, step) : addDays(cursor, view === "week" ? 7 * step : step);

/** The next dates on which somebody comes, however far apart. */
export function upcomingDays(entries: readonly AgendaEntry[], now: Date) {
  const today = startOfDay(now);
  const coming = entries.filter((entry) => entry.status !== "cancelled" && startOf(entry) >= today);
  return [...entriesByDay(coming)].slice(0, UPCOMING_DATES);
}
