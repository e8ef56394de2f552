import ICAL from "ical.js";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { localDateKey } from "@/core/dates";
import spanish from "@/i18n/catalogs/es.json";
import { translateWith } from "@/i18n/lookup";
import { type AgendaEntry, appointmentKind, type ManualAppointment, mergeAgenda } from "./agenda";
import { monthGrid, movedCursor, upcomingDays } from "./calendar";
import { agendaCounts, appliedFilters, toggledKind } from "./filters";
import { agendaFormats } from "./formats";
import { agendaIcs } from "./ics";

const t = translateWith([spanish]);
beforeEach(() => vi.stubEnv("TZ", "Europe/Madrid"));
afterEach(() => vi.unstubAllEnvs());

const booked = (scheduled_at: string, more?: Partial<AgendaEntry>): AgendaEntry => ({
  id: 1,
  status: "confirmed",
  modality: "in_person",
  scheduled_at,
  ...more,
});
const written = (id: unknown, appointment_date: string, appointment_time?: string) =>
  ({
    id,
    appointment_date,
    appointment_time,
    patient_name: "Ana",
    appointment_type: "presencial",
    status: "confirmada",
  }) as ManualAppointment;

test.each([
  ["in_person", "Ecografía abdominal", "tests"],
  ["in_person", "Seco", "in_person"],
  ["in_person", "ANALÍTICA", "tests"],
  ["in_person", "Follow-up of lab results", "review"],
  ["in_person", "متابعة", "review"],
  ["video", "control", "video"],
  ["both", undefined, "in_person"],
  [undefined, "Tos", "in_person"],
  [undefined, "", "other"],
] as const)("%s for %j is of the kind %s", (modality, reason, kind) => {
  expect(appointmentKind({ modality, reason })).toBe(kind);
});

test("an unreadable row takes no other away, and a booking leads at the same instant", () => {
  const merged = mergeAgenda(
    [booked("2024-03-10T09:30:00+01:00")],
    [
      written(2, "2024-03-10", "09:30"),
      written("3", "2024-03-10"),
      written(4, "2024-5-1"),
      null as never,
      written(5, "2024-03-10", "por la tarde"),
      written(6, "2024-03-10", "8:15:00"),
    ],
  );
  expect(merged.map(({ id, scheduled_at }) => [id, new Date(scheduled_at).toISOString()])).toEqual([
    ["m:5", "2024-03-09T23:00:00.000Z"],
    ["m:6", "2024-03-10T07:15:00.000Z"],
    [1, "2024-03-10T08:30:00.000Z"],
    ["m:2", "2024-03-10T08:30:00.000Z"],
  ]);
});

describe("the calendar", () => {
  test.each([
    ["2021-02-15", "2021-02-01", "2021-02-28", 28],
    ["2026-03-31", "2026-02-23", "2026-04-05", 42],
    ["2026-10-01", "2026-09-28", "2026-11-01", 35],
  ])("shows the month of %s from %s to %s", (day, first, last, count) => {
    const grid = monthGrid(new Date(`${day}T12:00`)).map(localDateKey);
    expect([grid[0], grid.at(-1), new Set(grid).size]).toEqual([first, last, count]);
  });

  test.each([
    ["2026-01-31T10:00", "month", 1, "2026-02-01"],
    ["2026-03-30T00:30", "week", -1, "2026-03-23"],
    ["2026-10-25T00:00", "day", 1, "2026-10-26"],
  ] as const)("moves from %s by %s %i to %s", (from, view, step, to) => {
    expect(localDateKey(movedCursor(new Date(from), view, step))).toBe(to);
  });

  test("looks ahead over 14 dates on which somebody comes", () => {
    const years = Array.from({ length: 20 }, (_, year) => booked(`${2027 + year}-01-01T23:30:00Z`));
    const near = [
      booked("2026-03-24T22:59:00Z"),
      booked("2026-03-24T23:00:00Z", { status: "completed" }),
      booked("2026-03-26T10:00:00Z", { status: "cancelled" }),
    ];
    const days = upcomingDays([...near, ...years], new Date("2026-03-25T12:00")).map(([day]) => day);
    expect([days.length, ...days.slice(0, 2), days.at(-1)]).toEqual([
      14,
      "2026-03-25",
      "2027-01-02",
      "2039-01-02",
    ]);
  });

  test.each([
    ["es-ES", /^00:05$/],
    ["fr-FR", /^00:05$/],
    ["en-US", /^12:05\sAM$/],
  ])("writes hours for %s", (locale, time) => {
    expect(agendaFormats(locale).time(new Date("2026-03-25T00:05"))).toMatch(time);
  });
});

test("week and month of the counts end at local midnight, also when the clocks change", () => {
  const entries = [
    ...["2026-03-22T23:59", "2026-03-23T00:00", "2026-03-29T23:59", "2026-03-30T00:00"].map((at) =>
      booked(at),
    ),
    ...["2026-03-01T00:00", "2026-04-01T00:00"].map((at) => booked(at, { status: "cancelled" })),
    ...["2026-03-25T00:10", "2026-03-24T23:50"].map((at) => booked(at, { status: "completed" })),
  ];
  expect(agendaCounts(entries, new Date("2026-03-25T12:00"))).toEqual({
    pending: 0,
    confirmed: 4,
    confirmedThisWeek: 2,
    attendedToday: 1,
    cancelledThisMonth: 1,
  });
});

test("the last kind stays, and a month that can't be read moves nothing", () => {
  expect(toggledKind(["video"], "video")).toEqual(["video"]);
  expect(appliedFilters({ search: "", kind: "all", status: "all", month: "" })).not.toHaveProperty("cursor");
});

describe("the exported calendar", () => {
  const eventsOf = (text: string) => new ICAL.Component(ICAL.parse(text)).getAllSubcomponents("vevent");

  test("has these very bytes", () => {
    const entry = booked("2024-03-10T08:30:00Z", {
      id: "m:12",
      patient: { username: "ana" },
      reason: "Dolor; fiebre, tos\\",
    });
    expect(agendaIcs([entry], t, new Date("2024-03-09T10:00:00.123Z")).split("\r\n")).toEqual([
      "BEGIN:VCALENDAR",
      "VERSION:2.0",
      "PRODID:-//TELAU//Agenda//ES",
      "BEGIN:VEVENT",
      "UID:m:12@telau.example",
      "DTSTAMP:20240309T100000Z",
      "DTSTART:20240310T083000Z",
      "DTEND:20240310T090000Z",
      "SUMMARY:Paciente · Presencial",
      "DESCRIPTION:Dolor\\; fiebre\\, tos\\\\",
      "END:VEVENT",
      "END:VCALENDAR",
    ]);
  });

  test("is read with the right instants across a change of the clock", () => {
    const entries = mergeAgenda(
      [
        booked("2026-03-28T10:30:00Z"),
        booked("2026-03-28T11:00:00Z", { duration_minutes: 45 }),
        booked("2026-03-30T07:00:00Z", { status: "cancelled" }),
        booked("2026-03-30T08:00:00Z", { duration_minutes: 45, scheduled_end: "2026-03-30T11:00:00+02:00" }),
      ],
      [written(1, "2026-03-29", "01:45"), written(2, "2026-03-29", "09:00")],
    );
    // This hour yesterday was 23 hours ago.
    const events = eventsOf(agendaIcs(entries, t, new Date("2026-03-29T12:00"))).map(
      (event) => new ICAL.Event(event),
    );
    expect(events.map(({ startDate, endDate }) => `${startDate} ${endDate}`)).toEqual([
      "2026-03-28T11:00:00Z 2026-03-28T11:45:00Z",
      "2026-03-29T00:45:00Z 2026-03-29T01:15:00Z",
      "2026-03-29T07:00:00Z 2026-03-29T07:30:00Z",
      "2026-03-30T08:00:00Z 2026-03-30T09:00:00Z",
    ]);
  });

  test.each(["\r", "\n", "\r\n", "\u2028"])("lets no %j in a patient's words begin a property", (end) => {
    const words = `Tos${end}URL:x`;
    const entry = booked("2026-03-30T08:00:00Z", { reason: words, patient: { full_name: words } });
    const event = new ICAL.Event(eventsOf(agendaIcs([entry], t, new Date(0)))[0]);
    expect([event.summary, event.description]).toEqual(["Tos URL:x · Presencial", "Tos URL:x"]);
  });
});
