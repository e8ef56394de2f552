import { expect, test } from "vitest";
import type { Snoozes } from "@/health/medicationReminders";
import type { Medication } from "@/health/medications";
import { dueDoses, withTaken } from "./dueDoses";

const medication = (id: number, ...times: string[]): Medication => ({
  id,
  medication_name: `Medicine ${id}`,
  doses: times.map((time) => ({ time: time.replace("*", ""), taken: time.endsWith("*") })),
});
const at = (time: string) => new Date(`2026-03-10T${time}:00`);
const morning = [medication(1, "08:30"), medication(2, "08:00", "20:00"), medication(3, "08:00")];
const snoozedUntil = (time: string): Snoozes => ({
  "2@08:00": at(time).getTime(),
  "3@08:00": at(time).getTime(),
});

test.each<[string, Medication[], string, Snoozes, string[]]>([
  ["before its minute", morning, "07:59", {}, []],
  ["the earliest time first, across medicines", morning, "08:45", {}, ["2@08:00", "3@08:00"]],
  ["what was put off lets the next time ring", morning, "08:45", snoozedUntil("08:55"), ["1@08:30"]],
  ["and rings again when its time is over", morning, "08:55", snoozedUntil("08:55"), ["2@08:00", "3@08:00"]],
  ["two hours after it", [medication(1, "08:00")], "10:00", {}, ["1@08:00"]],
  ["a minute later no more", [medication(1, "08:00")], "10:01", {}, []],
  ["never past midnight", [medication(1, "23:30")], "00:10", {}, []],
  ["an earlier dose than the last one taken is let go", [medication(1, "08:00", "08:30*")], "08:45", {}, []],
  ["a dose without a time never rings", [{ id: 1, medication_name: "Any time" }], "12:00", {}, []],
])("%s", (_, medications, time, snoozes, expected) => {
  const due = dueDoses(medications, snoozes, at(time));
  expect(due.map(({ medication, dose }) => `${medication.id}@${dose.time}`)).toEqual(expected);
});

test("marking what has rung leaves the other doses to ring", () => {
  const plan = { date: "2026-03-10", reminders: morning };
  const marked = withTaken(plan, dueDoses(morning, {}, at("08:45")));
  expect(dueDoses(marked.reminders, {}, at("08:45"))).toMatchObject([{ medication: { id: 1 } }]);
  expect(dueDoses(marked.reminders, {}, at("20:00"))).toMatchObject([{ medication: { id: 2 } }]);
});
