import { classes } from "./classes";
import { marksFor, sharesOf, spanOf } from "./display/barScale";
import { tabStopWhenScrolling } from "./display/tabStop";

interface BarSeries {
  label: string;
  /** A class of the theme, such as "bg-brand". */
  color: string;
}

interface BarGroup {
  label: string;
  /** One for each series; `undefined` where nothing is known. */
  values: readonly (number | undefined)[];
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
  /** In per cent of the scale: no amount above zero is drawn lower. */
  leastHeight?: number;
  /** Writes each value above its bar; where that needs more room than there is, the bars scroll sideways. */
  showValues?: boolean;
  /** For groups in different units: each fills the height, and there is no axis. Goes with `showValues`. */
  ownScales?: boolean;
  className?: string;
}

const UNKNOWN = "—";

/** Amounts side by side. Time runs from left to right in every language. */
export function BarChart({
  label,
  series,
  groups,
  top,
  formatValue = String,
  height = 240,
  leastHeight = 0,
  showValues = false,
  ownScales = false,
  className,
}: BarChartProps) {
  const written = (value: number | undefined) => (value === undefined ? UNKNOWN : formatValue(value));
  const drawn = groups.map(({ values }) => (ownScales ? sharesOf(values) : values));
  const known = drawn.flat().filter((value) => value !== undefined);
  const marks = ownScales ? [1, 0, ...(known.some((value) => value < 0) ? [-1] : [])] : marksFor(known, top);
  const longest = Math.max(
    0,
    ...groups.flatMap(({ values }) => values.map((value) => written(value).length)),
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
        {!ownScales && (
          <div
            aria-hidden
            style={{ height }}
            className="flex flex-col justify-between pb-8 text-end leading-none"
          >
            {marks.map((mark) => (
              <span key={mark}>{formatValue(mark)}</span>
            ))}
          </div>
        )}
        {/* The space above is for the value of a bar that reaches the top. */}
        <div ref={tabStopWhenScrolling} className="-mt-4 min-w-0 flex-1 overflow-x-auto pt-4">
          <div className="relative w-max min-w-full pt-1.5" style={{ height }}>
            <div aria-hidden className="absolute inset-x-0 top-1.5 bottom-9.5 flex flex-col justify-between">
              {marks.map((mark) => (
                <span
                  key={mark}
                  className={classes(
                    "border-t",
                    mark === 0 ? "border-line-strong" : ownScales ? "invisible" : "border-line",
                  )}
                />
              ))}
            </div>
            <ul className="relative flex h-full">
              {groups.map((group, position) => (
                <li key={position} className="flex flex-1 flex-col">
                  <div className="flex flex-1 justify-center gap-1 px-1">
                    {series.map(({ label: name, color }, column) => {
                      const value = group.values[column];
                      const { from, length } = spanOf(drawn[position]?.[column] ?? 0, marks);
                      const told = `${name} ${group.label}: ${written(value)}`;
                      return (
                        <div key={name} className="relative w-full max-w-7" style={{ minWidth: barRoom }}>
                          <div
                            role="img"
                            aria-label={told}
                            title={told}
                            className={classes(
                              "absolute inset-x-0 min-h-0.5",
                              value && value < 0 ? "rounded-b-[4px]" : "rounded-t-[4px]",
                              value === 0 ? "bg-line" : value !== undefined && color,
                            )}
                            style={{
                              bottom: `${from}%`,
                              height: `${value && value > 0 ? Math.max(length, leastHeight) : length}%`,
                            }}
                          >
                            {showValues && (
                              <span className="absolute inset-x-0 bottom-full flex justify-center font-semibold text-ink">
                                {written(value)}
                              </span>
                            )}
                          </div>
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
