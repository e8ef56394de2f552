import { expect, test } from "vitest";
import { greetingAt } from "./doctorName";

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
