/*
 * Checks the progress bar at the first second of each later step, and its ceiling of 94 percent.
 */
import { expect, test } from "vitest";
import { progressAfter } from "./menu";

test.each([
  [3, 24, "nutri_step1"],
  [5, 37, "nutri_step2"],
  [12, 66, "nutri_step3"],
  [20, 84, "nutri_step4"],
  [600, 94, "nutri_step4"],
])("after %s s the bar stands at %s", (seconds, percent, step) => {
  expect(progressAfter(seconds)).toEqual({ percent, step });
});
