/*
 * Checks that the demonstration data make sense on awkward dates, in several time zones. Each case
 * starts a backend, moves its clock and reads mostly through the API, so the relative days of the
 * sample data are tested after they have become real moments. What is done must lie in the past,
 * what is planned ahead, and books and invoices must add up to a plausible history. A separate
 * test compares the laboratory values that the doctor is shown.
 */
import { expect, test } from "vitest";
import { ageOn, parseDocDate } from "@/core/dates";
import { dayAfter, weekdayOf } from "../clock";
import { appointmentsOf } from "../search/appointments";
import { runBackend } from "../testing";
import { DEMO_IDS } from "./people";

type Row = Record<string, string>;

// The cases sit on edges: minutes after New Year, the last day of a month or year, a leap day, and
// Madrid five minutes after its clocks jump from 02:00 to 03:00.
test.each([
  ["Europe/Madrid", "2027-01-01", "00:05"],
  ["UTC", "2027-01-11", "06:00"],
  ["America/Mexico_City", "2027-07-31", "13:00"],
  ["Europe/Madrid", "2028-02-29", "23:55"],
  ["Europe/Madrid", "2027-03-28", "03:05"],
  ["America/Mexico_City", "2031-12-31", "23:55"],
])("the demonstration is believable in %s on %s at %s", async (timeZone, today, time) => {
  const { services, read } = await runBackend({ timeZone });
  const { clock } = services;
  clock.set(clock.at(today, time));
  const doctor = (path: string) => read(path, { as: "doctor" });
  const moments = (rows: Row[], field: string) => rows.map((row) => row[field]!);
  // Moments are compared as text, which works because they share one ISO format.
  const isAhead = (moment: string) => moment > clock.stamp();

  const father = await doctor(`/api/doctor/patients/${DEMO_IDS.father}`);
  expect(ageOn(parseDocDate(today)!, parseDocDate(father.profile.date_of_birth))).toBe(82);

  // Everything here has already happened. The recordings get their "Z" back because seenBy cuts
  // the zone off.
  const done = [
    ...moments(father.health_readings.items, "measured_at"),
    ...moments(father.documents, "uploaded_at"),
    ...moments(await doctor("/api/call-transcriptions"), "recorded_at").map((moment) => `${moment}Z`),
    ...moments(await read(`/api/family/calls/${DEMO_IDS.father}`, { as: "family" }), "started_at"),
    ...moments(await read("/api/sessions", { as: "patient" }), "created_at"),
  ];
  for (const { id } of await doctor("/api/conversations")) {
    const sent = moments(await doctor(`/api/conversations/${id}/messages`), "created_at");
    expect(sent).toEqual(sent.toSorted());
    done.push(...sent);
  }
  // Local times as "HH:MM" sort correctly as text; 07:00 and 22:00 themselves are still allowed.
  const isAtNight = (moment: string) => clock.timeOf(moment) < "07:00" || clock.timeOf(moment) > "22:00";
  expect(done.filter((moment) => isAhead(moment) || isAtNight(moment))).toEqual([]);

  for (const { listing, scheduled_at, status, reason } of appointmentsOf(services)) {
    const [day, hour] = [clock.dayOf(scheduled_at), clock.timeOf(scheduled_at)];
    const block = listing.availability_schedules.find(({ weekday }) => weekday === weekdayOf(day));
    expect(listing.timezone).toBe(timeZone);
    // The end of a block is exclusive, and a day without a block fails as well. The reason tells
    // which row broke.
    expect(block && block.start_time <= hour && hour < block.end_time, reason!).toBe(true);
    // Works both ways: open visits must be ahead, and completed or cancelled ones must not be.
    expect(isAhead(scheduled_at), reason!).toBe(status === "pending" || status === "confirmed");
  }
  for (const { appointment_date, appointment_time, status, reason } of await doctor(
    "/api/doctor/appointments",
  )) {
    expect(weekdayOf(appointment_date), reason).toBeLessThan(5);
    expect(isAhead(clock.at(appointment_date, appointment_time)), reason).toBe(status === "confirmada");
  }

  const book: Row[] = await doctor("/api/accounting/movements");
  expect(moments(book, "occurred_at").filter(isAhead)).toEqual([]);
  const thisMonth = book.filter(({ occurred_at }) => clock.dayOf(occurred_at!).startsWith(today.slice(0, 7)));
  // Holds even at 00:05 on the first, thanks to the monthly rows due that day at 00:00.
  expect(moments(thisMonth, "type")).toEqual(expect.arrayContaining(["income", "expense"]));

  const { next_number } = await doctor("/api/accounting/invoice-profile");
  // Oldest first, with the next number added as if it were issued today, so that it is checked
  // too.
  const invoices: Row[] = [
    ...(await doctor("/api/accounting/invoices")).reverse(),
    { invoice_number: next_number, issue_date: today },
  ];
  const years = moments(invoices, "issue_date").map((day) => day.slice(0, 4));
  // Numbers restart each year: on 2027-01-01, two invoices from December are 2026/001 and
  // 2026/002, and the next is 2027/001.
  expect(moments(invoices, "invoice_number")).toEqual(
    years.map((year, place) => `${year}/00${place - years.indexOf(year) + 1}`),
  );

  // A day that has passed reads the same tomorrow.
  const yesterday = async () =>
    (await doctor(`/api/doctor/followup/${DEMO_IDS.father}`)).medications.items.map(
      ({ counts }: { counts: Row }) => counts[dayAfter(today, -1)],
    );
  const before = await yesterday();
  // The variable today keeps its value, so the second reading is of the same day, by then two days
  // back.
  clock.set(clock.at(dayAfter(today, 1), time));
  expect(await yesterday()).toEqual(before);
});

test("the doctor sees the values out of range that the patient sees", async () => {
  const { read } = await runBackend();
  const [newest] = await read(`/api/patients/${DEMO_IDS.patient}/documents`, { as: "doctor" });
  expect(newest.parsed_insights.anomalias).toEqual([
    "TSH 5,2 mUI/L",
    "Colesterol LDL 142 mg/dL",
    "Vitamina D 18 ng/mL",
  ]);
});
