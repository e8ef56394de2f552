/*
 * Checks slotsOf against a doctor with one weekly block in Madrid, and instantAt around changes of
 * the clocks. The helpers supply a default agenda and reduce the slots to UTC times, so each row
 * states only what differs.
 */
import { expect, test } from "vitest";
import { instantAt } from "../clock";
import type { Exception, Listing } from "../doctor/profile/listings";
import { slotsOf } from "./slots";

/**
 * Visits of 30 minutes with 10 between them start at 09:00 and 09:40; one at 10:20 would end after
 * 10:30.
 */
const monday = { weekday: 0, start_time: "09:00", end_time: "10:30", modality: "video" };
const doctor = (block = {}) =>
  ({
    timezone: "Europe/Madrid",
    appointment_duration_minutes: 30,
    appointment_buffer_minutes: 10,
    availability_schedules: [{ ...monday, slot_duration_minutes: null, ...block }],
  }) as unknown as Listing;

/**
 * Seven days from a Monday contain that weekday once, so the block is expected only once.
 */
function freeTimes(now: string, agenda = {}) {
  const slots = slotsOf(
    { listing: doctor(), exceptions: [], booked: [], ...agenda },
    now.slice(0, 10),
    7,
    new Date(now),
  );
  return slots.map(({ start }) => start.slice(11, 16));
}

test.each([
  ["in winter", "2026-01-05T07:00:00Z", ["08:00", "08:40"]],
  ["in summer", "2026-07-06T06:00:00Z", ["07:00", "07:40"]],
  ["once the first has begun", "2026-07-06T07:05:00Z", ["07:40"]],
])("a doctor's free times follow the clocks of the practice: %s", (_when, now, expected) => {
  expect(freeTimes(now)).toEqual(expected);
});

const period = (from: string, until: string, kind?: Exception["kind"]) => [
  { kind, start_at: `2026-01-05T${from}:00Z`, end_at: `2026-01-05T${until}:00Z` },
];

// The booking until 08:15 overlaps the visit of 08:00 to 08:30. The absence starts just as that
// visit ends, so 08:00 stays free.
test.each([
  ["a visit that reaches into one", { booked: period("07:45", "08:15") }, ["08:40"]],
  ["an absence", { exceptions: period("08:30", "12:00", "unavailable") }, ["08:00"]],
  ["extra hours", { exceptions: period("07:20", "07:55", "extra") }, ["07:20", "08:00", "08:40"]],
  ["hours that have ended", { listing: doctor({ valid_until: "2026-01-04" }) }, []],
  ["hours that begin that day", { listing: doctor({ valid_from: "2026-01-05" }) }, ["08:00", "08:40"]],
])("they take account of %s", (_what, agenda, expected) => {
  expect(freeTimes("2026-01-05T07:00:00Z", agenda)).toEqual(expected);
});

test.each([
  ["America/Los_Angeles", "2026-03-08", 9, "2026-03-08T16:00:00.000Z"],
  ["America/Los_Angeles", "2026-11-01", 8, "2026-11-01T16:00:00.000Z"],
  ["Australia/Sydney", "2026-10-03", 17, "2026-10-03T07:00:00.000Z"],
  ["Europe/Madrid", "2026-03-29", 1, "2026-03-29T00:00:00.000Z"],
])("around a change of the clocks in %s, %s at %i is %s", (zone, date, hour, instant) => {
  expect(instantAt(date, hour * 60, zone).toISOString()).toBe(instant);
});
