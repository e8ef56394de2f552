import { expect, test } from "vitest";
import { ageOf } from "./age";

const now = Date.parse("2026-06-15T10:00:00Z");

test.each([
  ["1966-07-15", 59],
  ["1966-05-15", 60],
  ["1944-12-31", 81],
  ["", 0],
  ["quince de mayo", 0],
  [undefined, 0],
])("somebody born on %s is %i years old", (dateOfBirth, age) => {
  expect(ageOf(dateOfBirth, now)).toBe(age);
});
