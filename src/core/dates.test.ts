import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import {
  ageOn,
  formatServerDate,
  gregorian,
  localDateKey,
  monthKey,
  parseDocDate,
  parseServerTime,
  typedMonth,
} from "./dates";

describe("server times on a device east of UTC", () => {
  beforeEach(() => vi.stubEnv("TZ", "Europe/Madrid"));
  afterEach(() => vi.unstubAllEnvs());

  test.each([
    ["2026-03-09T10:00:00", "2026-03-09T10:00:00.000Z"],
    ["2026-03-09 10:00:00", "2026-03-09T10:00:00.000Z"],
    ["2026-03-09T10:00:00z", "2026-03-09T10:00:00.000Z"],
    ["2026-03-09T10:00:00+01:00", "2026-03-09T09:00:00.000Z"],
    ["mañana", undefined],
    ["", undefined],
  ])("%s is the moment %s", (text, moment) => {
    expect(parseServerTime(text)?.toISOString()).toBe(moment);
  });

  test("the last half hour of a month in UTC belongs to the next month", () => {
    expect(monthKey("2026-01-31T23:30:00")).toBe("2026-02");
    expect(localDateKey("2026-01-31T23:30:00Z")).toBe("2026-02-01");
    expect(localDateKey("2026-01-31T23:30:00")).toBe("2026-01-31");
  });

  test("dates read as people write them; a missing one is a dash", () => {
    expect(formatServerDate("2026-03-09T10:00:00", "es-ES")).toBe("09 mar 2026");
    expect(formatServerDate("2026-03-09T10:00:00", "es-ES", true)).toMatch(/09 mar 2026, 11:00/);
    expect(formatServerDate(null, "es-ES")).toBe("—");
  });
});

describe.each(["Pacific/Kiritimati", "America/Los_Angeles"])("in %s", (zone) => {
  beforeEach(() => vi.stubEnv("TZ", zone));
  afterEach(() => vi.unstubAllEnvs());

  test("a document's date is that day, from its first hour", () => {
    expect(parseDocDate("2026-03-09").toString()).toMatch(/^Mon Mar 09 2026 00:00:00/);
  });
});

test.each([
  ["2000-03-10", 25],
  ["2000-03-09", 26],
  ["2026-03-09", 0],
  ["marzo", undefined],
  ["", undefined],
])("on 9 March 2026 somebody born on %s is %s", (birth, age) => {
  expect(ageOn(new Date(2026, 2, 9), parseDocDate(birth))).toBe(age);
});

test.each([
  ["2027-01", "2027-01"],
  ["01/2027", "2027-01"],
  [" 1 / 2027 ", "2027-01"],
  ["١٢/٢٠٢٧", "2027-12"],
  ["13/2027", undefined],
  ["01/27", undefined],
  ["enero", undefined],
])("%j is the month %s", (typed, month) => {
  expect(typedMonth(typed)).toBe(month);
});

test("dates are in the Gregorian calendar, whatever the language's own", () => {
  expect(["es-MX", "fa-IR", "th-u-nu-thai"].map(gregorian)).toEqual([
    "es-MX",
    "fa-IR-u-ca-gregory",
    "th-u-ca-gregory-nu-thai",
  ]);
});
