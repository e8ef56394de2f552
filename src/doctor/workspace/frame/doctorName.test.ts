import { expect, test } from "vitest";
import { doctorInitials, greetingAt } from "./doctorName";

test.each([
  ["Dra. Elena Martín Soler", "EM"],
  ["DR.   juan", "J"],
  ["dr Ana Ruiz Gil", "AR"],
  ["Drake Ramoray", "DR"],
  ["Doctor/a", "D"],
  ["Dr.", "DR"],
])("%s has the initials %s", (name, initials) => {
  expect(doctorInitials(name)).toBe(initials);
});

test("the greeting changes at 6, 13 and 20", () => {
  const greetings = [5, 6, 12, 13, 19, 20].map(greetingAt);
  expect(greetings.map((key) => key.replace("dh2_", ""))).toEqual([
    "evening",
    "morning",
    "morning",
    "afternoon",
    "afternoon",
    "evening",
  ]);
});
