import { expect, test } from "vitest";
import type { Listing } from "../doctor/profile/listings";
import { slotsOf } from "./slots";

const monday = { weekday: 0, start_time: "09:00", end_time: "10:30", modality: "video" };
const doctor = {
  timezone: "Europe/Madrid",
  appointment_duration_minutes: 30,
  appointment_buffer_minutes: 10,
  availability_schedules: [{ ...monday, slot_duration_minutes: null }],
} as unknown as Listing;

test.each([
  ["in winter", "2026-01-05T07:00:00Z", ["08:00", "08:40"]],
  ["in summer", "2026-07-06T06:00:00Z", ["07:00", "07:40"]],
  ["once the first has begun", "2026-07-06T07:05:00Z", ["07:40"]],
])("a doctor's free times follow the clocks of the practice: %s", (_when, now, expected) => {
  const slots = slotsOf(doctor, now.slice(0, 10), 7, new Date(now));
  expect(slots.map(({ start }) => start.slice(11, 16))).toEqual(expected);
});
