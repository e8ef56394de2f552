import { afterEach, expect, test, vi } from "vitest";
import type { AccountingMovement } from "../accounting/movements";
import { dashboardFigures } from "./figures";

afterEach(() => vi.unstubAllEnvs());

const movement = (
  type: string,
  amount?: number,
  status = "completed",
  occurred_at = "2026-03-10T10:00:00",
): AccountingMovement => ({ id: 1, type, amount, status, occurred_at });

test("each kind of movement counts by its rule, in its local month", () => {
  vi.stubEnv("TZ", "Europe/Madrid");
  const figures = dashboardFigures(
    [
      movement("income", 0.1, "completed", "2026-02-28T23:30:00"),
      movement("refund", 0.2, "pending"),
      movement("commission", 0.3),
      movement("expense"),
      movement("income", 500, "cancelled"),
      movement("gift", 500),
      movement("income", 40, "pending", "2025-10-01T10:00:00Z"),
      movement("income", 2, "pending", "2026-03-31T22:30:00Z"),
    ],
    "2026-03",
  );
  expect(figures).toMatchObject({
    income: 0.3,
    expenses: 0.3,
    result: 0,
    toCollect: { amount: 42, count: 2 },
  });
  expect(figures.bars.map(({ key, income }) => `${key} ${income}`)).toEqual([
    "2025-10 40",
    "2025-11 0",
    "2025-12 0",
    "2026-01 0",
    "2026-02 0",
    "2026-03 0.3",
  ]);
});

test("amounts that arrive as decimal texts are added, not joined", () => {
  const incomes = ["70.00", "50.50"].map((amount) => movement("income", amount as never));
  expect(dashboardFigures(incomes, "2026-03").income).toBe(120.5);
});

test.each([
  [0, 120],
  [250, 280],
  [1000, 1200],
  [4000, 4000],
  [4000.01, 8000],
])("with a peak of %d the axis ends at %d", (peak, top) => {
  expect(dashboardFigures([movement("expense", peak)], "2026-03").top).toBe(top);
});
