import { classes } from "./classes";
import { tabStopWhenScrolling } from "./display/tabStop";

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
  /** Writes each value above its bar; where that needs more room than there is, the bars scroll sideways. */
  showValues?: boolean;
  className?: string;
}

const STEPS = [1, 0.75, 0.5, 0.25, 0];

/** 0.3, where reckoning gives 0.30000000000000004. */
const withoutNoise = (value: number) => Number(value.toPrecision(12));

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
  const longest = Math.max(
    ...groups.flatMap((group) => group.values.map((value) => formatValue(value).length)),
  );
  const barRoom = showValues ? `${longest * 0.75}ch` : undefined;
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
      <div dir="ltr" className="flex items-start gap-3 text-xs text-muted">
        <div
          aria-hidden
          style={{ height }}
          className="flex flex-col justify-between pb-8 text-end leading-none"
        >
          {STEPS.map((step) => (
            <span key={step}>{formatValue(withoutNoise(top * step))}</span>
          ))}
        </div>
        {/* The space above is for the value of a bar that reaches the top. */}
        <div ref={tabStopWhenScrolling} className="-mt-4 min-w-0 flex-1 overflow-x-auto pt-4">
          <div className="relative w-max min-w-full pt-1.5" style={{ height }}>
            <div aria-hidden className="absolute inset-x-0 top-1.5 bottom-9.5 flex flex-col justify-between">
              {STEPS.map((step) => (
                <span
                  key={step}
                  className={classes("border-t", step === 0 ? "border-line-strong" : "border-line")}
                />
              ))}
            </div>
            <ul className="relative flex h-full">
              {groups.map((group, position) => (
                <li key={position} className="flex flex-1 flex-col">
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
                            minWidth: barRoom,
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
                      "mt-1.5 line-clamp-2 h-8 w-0 min-w-full px-0.5 text-center leading-4 wrap-anywhere",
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
      </div>
    </figure>
  );
}
