import { classes } from "./classes";

interface BarSeries {
  label: string;
  /** A class of the theme, such as "bg-brand". */
  color: string;
}

interface BarGroup {
  label: string;
  /** One for each series. */
  values: readonly number[];
  emphasized?: boolean;
}

interface BarChartProps {
  /** What the chart shows, for screen readers. */
  label: string;
  series: readonly BarSeries[];
  groups: readonly BarGroup[];
  /** The value at the top of the scale; without it, a round number above the highest value. */
  top?: number;
  formatValue?: (value: number) => string;
  height?: number;
  /** Writes each value above its bar. */
  showValues?: boolean;
  className?: string;
}

const STEPS = [1, 0.75, 0.5, 0.25, 0];

/** The next number above the highest value that four equal steps divide well. */
export function roundTop(values: readonly number[]): number {
  const highest = Math.max(0, ...values);
  if (highest === 0) return 4;
  const step = 10 ** Math.floor(Math.log10(highest / 4));
  return Math.ceil(highest / 4 / step) * step * 4;
}

/** Amounts side by side. Time runs from left to right in every language. */
export function BarChart({
  label,
  series,
  groups,
  top = roundTop(groups.flatMap((group) => group.values)),
  formatValue = String,
  height = 240,
  showValues = false,
  className,
}: BarChartProps) {
  return (
    <figure aria-label={label} className={className}>
      {series.length > 1 && (
        <figcaption
          aria-hidden
          className="mb-4 flex flex-wrap justify-center gap-x-5 gap-y-1 text-xs text-muted"
        >
          {series.map(({ label: name, color }) => (
            <span key={name} className="flex items-center gap-2">
              <span className={classes("size-3 rounded-full", color)} />
              {name}
            </span>
          ))}
        </figcaption>
      )}
      <div dir="ltr" className="flex gap-3 text-xs text-muted" style={{ height }}>
        <div aria-hidden className="flex flex-col justify-between pb-7 text-end leading-none">
          {STEPS.map((step) => (
            <span key={step}>{formatValue(top * step)}</span>
          ))}
        </div>
        <div className="relative min-w-0 flex-1">
          <div aria-hidden className="absolute inset-x-0 top-1.5 bottom-8.5 flex flex-col justify-between">
            {STEPS.map((step) => (
              <span
                key={step}
                className={classes("border-t", step === 0 ? "border-line-strong" : "border-line")}
              />
            ))}
          </div>
          <ul className="absolute inset-x-0 top-1.5 bottom-0 flex">
            {groups.map((group, position) => (
              <li key={position} className="flex min-w-0 flex-1 flex-col">
                <div className="flex flex-1 items-end justify-center gap-1 px-1">
                  {series.map(({ label: name, color }, column) => {
                    const value = group.values[column] ?? 0;
                    return (
                      <div
                        key={name}
                        role="img"
                        aria-label={`${name} ${group.label}: ${formatValue(value)}`}
                        title={`${name} ${group.label}: ${formatValue(value)}`}
                        className={classes(
                          "relative w-full max-w-7 rounded-t-[4px]",
                          value === 0 ? "bg-line" : color,
                        )}
                        style={{
                          height: `${value === 0 ? 1 : Math.min(100, Math.max(3, (value / top) * 100))}%`,
                        }}
                      >
                        {showValues && (
                          <span className="absolute inset-x-0 bottom-full flex justify-center font-semibold text-ink">
                            {formatValue(value)}
                          </span>
                        )}
                      </div>
                    );
                  })}
                </div>
                <span
                  title={group.label}
                  className={classes(
                    "mt-2.5 h-6 truncate px-0.5 text-center",
                    group.emphasized && "font-bold text-brand",
                  )}
                >
                  {group.label}
                </span>
              </li>
            ))}
          </ul>
        </div>
      </div>
    </figure>
  );
}
