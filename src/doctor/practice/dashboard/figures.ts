import { startOfMonth } from "@/core/calendar";
import { localDateKey, monthKey, parseDocDate } from "@/core/dates";
import { roundCents } from "@/core/money";
import { roundTop } from "@/ui/display/barScale";
import {
  type AccountingMovement,
  isActive,
  isExpenseLike,
  isIncomeLike,
  sumOf,
} from "../accounting/movements";

const BAR_MONTHS = 6;
const LEAST_PEAK = 100;

/** This month and those before it, so many in all, the latest first. */
export const monthsUpTo = (date: Date, count: number) =>
  Array.from({ length: count }, (_, back) => {
    const first = startOfMonth(date, -back);
    return { first, key: localDateKey(first).slice(0, -3) };
  });

/** What the dashboard shows of a month such as "2026-03". What is to be collected knows no month. */
export function dashboardFigures(movements: readonly AccountingMovement[], month: string) {
  const active = movements.filter(isActive);
  const dated = active.map((movement) => ({ movement, month: monthKey(movement.occurred_at) }));
  const bars = monthsUpTo(parseDocDate(`${month}-01`), BAR_MONTHS)
    .reverse()
    .map(({ first, key }) => {
      const ofMonth = dated.filter((one) => one.month === key).map(({ movement }) => movement);
      const [income, expenses] = [sumOf(ofMonth.filter(isIncomeLike)), sumOf(ofMonth.filter(isExpenseLike))];
      return { first, key, ofMonth, income, expenses };
    });
  const { ofMonth, income, expenses } = bars.at(-1)!;
  const toCollect = active.filter(({ type, status }) => type === "income" && status === "pending");
  return {
    ofMonth,
    income,
    expenses,
    result: roundCents(income - expenses),
    toCollect: { amount: sumOf(toCollect), count: toCollect.length },
    bars,
    top: roundTop([LEAST_PEAK, ...bars.flatMap((bar) => [bar.income, bar.expenses])]),
  };
}

export type DashboardFigures = ReturnType<typeof dashboardFigures>;
