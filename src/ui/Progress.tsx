/*
 * Draws a percentage as a bar or as a ring. Both take their colour from `colours` as a text
 * colour, which the bar's fill and the ring's stroke then pick up through `current`.
 */
import type { ReactNode } from "react";
import { classes } from "./classes";
import { type Hue, hueClass } from "./display/hue";

const colours = {
  brand: "text-(--color-brand)",
  success: "text-(--color-success)",
  warning: `${hueClass("amber")} text-(--hue)`,
  danger: "text-(--color-danger)",
};

interface ProgressProps {
  /**
   * On a scale of 0 to 100, not 0 to 1.
   */
  percent: number;
  tone?: keyof typeof colours;
  className?: string;
}

interface ProgressBarProps extends ProgressProps {
  /** In place of a tone, for a share of one kind among others. */
  hue?: Hue;
  /** What advances. Without it the bar only draws a figure that stands beside it. */
  label?: string;
}

export function ProgressBar({ percent, tone = "brand", hue, label, className }: ProgressBarProps) {
  // Without `label` there is no role either, so the bar is mere decoration to a screen reader. A
  // `percent` of 120 still draws a full bar, because `max-w-full` caps the width.
  return (
    <div
      {...(label && { role: "progressbar", "aria-label": label, "aria-valuenow": percent })}
      className={classes("h-2.5 w-full overflow-hidden rounded-full bg-line-strong/50", className)}
    >
      <div
        className={classes(
          "h-full max-w-full rounded-full bg-current transition-[width] duration-300",
          hue ? `${hueClass(hue)} text-(--hue)` : colours[tone],
        )}
        style={{ width: `${percent}%` }}
      />
    </div>
  );
}

/**
 * `pathLength` makes the circumference count as 100, so `percent` serves as the dash length
 * unconverted: 25 draws a quarter. Half the stroke added to the radius is 17.75, just inside the
 * 18 from centre to edge.
 */
const ring = { cx: 18, cy: 18, r: 16, fill: "none", strokeWidth: 3.5, pathLength: 100 };

/** A ring around its figure. `className` gives the size. */
export function ProgressRing({
  percent,
  tone = "brand",
  className,
  children,
}: ProgressProps & { children: ReactNode }) {
  return (
    <div className={classes("relative grid shrink-0 place-content-center text-center", className)}>
      <svg aria-hidden viewBox="0 0 36 36" className="absolute inset-0 -rotate-90">
        <circle {...ring} className="stroke-line-strong/50" />
        <circle
          {...ring}
          strokeDasharray={`${percent} 100`}
          className={classes("stroke-current transition-all duration-500", colours[tone])}
        />
      </svg>
      {children}
    </div>
  );
}
