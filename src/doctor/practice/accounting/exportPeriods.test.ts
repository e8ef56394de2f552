import { expect, test } from "vitest";
import { exportPeriods } from "./exportPeriods";

test.each([
  ["2025-01-15T12:00", "prev_month", "2024-12-01", "2024-12-31"],
  ["2025-01-15T12:00", "prev_quarter", "2024-10-01", "2024-12-31"],
  ["2025-01-01T00:01", "prev_year", "2024-01-01", "2024-12-31"],
  ["2024-02-10T12:00", "month", "2024-02-01", "2024-02-29"],
  ["2025-03-31T12:00", "prev_month", "2025-02-01", "2025-02-28"],
  ["2025-06-30T23:59", "quarter", "2025-04-01", "2025-06-30"],
  ["2025-05-20T12:00", "year", "2025-01-01", "2025-12-31"],
])("on %s, %s runs from %s to %s", (today, id, from, to) => {
  expect(exportPeriods(new Date(today))).toContainEqual({ id, from, to });
});
