import { addDays, startOfDay, startOfMonth, startOfWeek } from "@/core/calendar";
import { localDateKey, parseDocDate } from "@/core/dates";
import {
  type AgendaEntry,
  type AppointmentKindId,
  AppointmentKinds,
  appointmentKind,
  patientNameOf,
  type StatusFilter,
  startOf,
} from "./agenda";
import type { CalendarView } from "./calendar";

/** What the doctor looks at. The kinds narrow calendar and list; status, day and search only the list. */
export interface AgendaFocus {
  cursor: Date;
  view: CalendarView;
  kinds: readonly AppointmentKindId[];
  day?: string;
  status: StatusFilter;
  search: string;
}

export type ListFilter = Omit<AgendaFocus, "cursor" | "view">;

/** The filter panel before it is applied. */
export interface AgendaStagedFilters {
  search: string;
  kind: AppointmentKindId | "all";
  status: StatusFilter;
  /** Such as "2026-03"; absent until it is touched, and empty while what is typed there can't be read. */
  month?: string;
}

const ALL_KINDS = AppointmentKinds.map(({ id }) => id);

export const firstFocus = (): AgendaFocus => ({
  cursor: new Date(),
  view: "month",
  kinds: ALL_KINDS,
  status: "all",
  search: "",
});

export function appliedFilters({ search, kind, status, month }: AgendaStagedFilters): Partial<AgendaFocus> {
  return {
    search,
    status,
    kinds: kind === "all" ? ALL_KINDS : [kind],
    day: undefined,
    ...(month && { cursor: parseDocDate(`${month}-01`), view: "month" }),
  };
}

/** The last kind stays. */
export function toggledKind(kinds: AgendaFocus["kinds"], kind: AppointmentKindId): AgendaFocus["kinds"] {
  if (!kinds.includes(kind)) return [...kinds, kind];
  return kinds.length > 1 ? kinds.filter((other) => other !== kind) : kinds;
}

export const ofKinds = (entries: readonly AgendaEntry[], kinds: AgendaFocus["kinds"]) =>
  entries.filter((entry) => kinds.includes(appointmentKind(entry)));

export const withStatus = (entries: readonly AgendaEntry[], status: StatusFilter) =>
  entries.filter((entry) => status === "all" || entry.status === status);

/** The reason is searched as it was written, not as it is translated. */
export function listedEntries(entries: readonly AgendaEntry[], { status, day, search, kinds }: ListFilter) {
  const query = search.trim().toLowerCase();
  return ofKinds(withStatus(entries, status), kinds).filter(
    (entry) =>
      (!day || localDateKey(entry.scheduled_at) === day) &&
      `${patientNameOf(entry)} ${entry.reason ?? ""}`.toLowerCase().includes(query),
  );
}

export function agendaCounts(entries: readonly AgendaEntry[], now: Date) {
  const between = (status: StatusFilter, from: Date, until: Date) =>
    withStatus(entries, status).filter((entry) => startOf(entry) >= from && startOf(entry) < until).length;
  const monday = startOfWeek(now);
  return {
    pending: withStatus(entries, "pending").length,
    confirmed: withStatus(entries, "confirmed").length,
    confirmedThisWeek: between("confirmed", monday, addDays(monday, 7)),
    attendedToday: between("completed", startOfDay(now), addDays(now, 1)),
    cancelledThisMonth: between("cancelled", startOfMonth(now), startOfMonth(now, 1)),
  };
}
