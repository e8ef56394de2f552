import { afterAll, expect, test, vi } from "vitest";
import { addDays, endOfQuarter, startOfQuarter, startOfWeek, weekdayNames } from "./calendar";
import { parseDocDate } from "./dates";

vi.stubEnv("TZ", "Europe/Madrid");
afterAll(() => vi.unstubAllEnvs());

test.each<[string, string, (date: Date) => Date, string]>([
  ["a day of 25 hours is one day", "2026-10-25", (date) => addDays(date, 1), "2026-10-26"],
  ["Sunday ends its week", "2026-03-29", startOfWeek, "2026-03-23"],
  [
    "the quarter before lies in the last year",
    "2026-02-10",
    (date) => startOfQuarter(date, -1),
    "2025-10-01",
  ],
  ["a quarter's last day", "2026-05-31", endOfQuarter, "2026-06-30"],
])("%s", (_name, from, move, to) => {
  expect(move(parseDocDate(from))).toEqual(parseDocDate(to));
});

test("the names of a week begin with Monday, also where calendars begin on Sunday", () => {
  expect(weekdayNames("en-US", "short")).toEqual(["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"]);
});
