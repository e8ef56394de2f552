import { formatMoney } from "@/core/money";
import { useI18n } from "@/i18n/useI18n";
import type { CategoryShare } from "../accounting/movements";

const RING = { cx: 50, cy: 50, r: 38, fill: "none", strokeWidth: 14 };
const CIRCUMFERENCE = 2 * Math.PI * RING.r;

interface DonutChartProps {
  items: readonly CategoryShare[];
  total: number;
  totalLabel: string;
  currency: string;
}

/** Shares of a sum as a ring, clockwise from the top. The legend says all that the ring does. */
export function DonutChart({ items, total, totalLabel, currency }: DonutChartProps) {
  const { locale } = useI18n();
  const lengths = items.map(({ amount }) => (amount / total) * CIRCUMFERENCE);
  const before = (place: number) => lengths.slice(0, place).reduce((sum, length) => sum + length, 0);
  return (
    <div className="flex flex-1 flex-wrap content-center items-center justify-center gap-4">
      <div className="relative size-44 shrink-0">
        <svg viewBox="0 0 100 100" aria-hidden="true" className="-rotate-90">
          <circle {...RING} className="stroke-sunken" />
          {lengths.map((length, place) => (
            <circle
              key={place}
              {...RING}
              stroke={items[place]!.color}
              strokeDasharray={`${length} ${Math.max(0, CIRCUMFERENCE - length)}`}
              strokeDashoffset={-before(place)}
            />
          ))}
        </svg>
        <p className="absolute inset-9 flex flex-col items-center justify-center text-center text-xs leading-tight text-muted">
          <bdi className="text-sm font-bold text-ink">{formatMoney(total, currency, locale)}</bdi>
          {totalLabel}
        </p>
      </div>
      <ul className="flex min-w-0 flex-1 basis-60 flex-col gap-1.5 text-xs">
        {items.map(({ label, amount, pct, color }) => (
          <li key={label} className="flex items-center justify-end gap-x-2 max-sm:large-text:flex-wrap">
            <span className="size-2.5 shrink-0 rounded-full" style={{ background: color }} />
            <span title={label} className="min-w-0 flex-1 truncate max-sm:large-text:basis-[90%]">
              {label}
            </span>
            <bdi className="text-muted">{pct}%</bdi>
            <bdi className="min-w-18 text-end font-semibold tabular-nums">
              {formatMoney(amount, currency, locale)}
            </bdi>
          </li>
        ))}
      </ul>
    </div>
  );
}
