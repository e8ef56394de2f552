import { expect, test } from "vitest";
import { formatPlayerClock, formatRecordingClock, formatRecordingTime } from "./clocks";

test("the three clocks", () => {
  expect([0, 75, 3600].map(formatRecordingClock)).toEqual(["00:00", "01:15", "60:00"]);
  expect([9.9, 75, 600, Number.NaN, Infinity].map(formatPlayerClock)).toEqual([
    "0:09",
    "1:15",
    "10:00",
    "0:00",
    "0:00",
  ]);
  expect(formatRecordingTime(3723)).toBe("01:02:03");
  expect([formatRecordingTime(3725), formatRecordingClock(3725)]).toEqual(["01:02:05", "62:05"]);
});
