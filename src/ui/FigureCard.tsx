/*
 * Draws a label, a figure and a line of detail in a column, with an `IconTile` beside them.
 * Whether `onClick` is given decides the outer element, and everything inside stays the same.
 */
import type { LucideIcon } from "lucide-react";
import type { ReactNode } from "react";
import { classes } from "./classes";
import type { Tone } from "./display/tone";
import { IconTile } from "./IconTile";

interface FigureCardProps {
  label: string;
  value: ReactNode;
  icon: LucideIcon;
  tone: Tone;
  /** Makes the whole card a button. */
  onClick?: () => void;
  /** A line below the figure. */
  children: ReactNode;
}

/** One figure of an overview, with what it counts. */
export function FigureCard({ label, value, icon, tone, onClick, children }: FigureCardProps) {
  // A button takes its accessible name from the text inside it, so only the `section` gets `label`
  // as `aria-label`. The content is built of `span`s because a `button` may not hold block
  // elements such as `div` or `p`.
  const Frame = onClick ? "button" : "section";
  return (
    <Frame
      {...(onClick ? { type: "button", onClick } : { "aria-label": label })}
      className={classes(
        "@container flex min-w-0 items-start gap-3 rounded-xl border border-line bg-surface p-4 text-start shadow-sm",
        onClick && "transition-colors hover:border-brand-line",
      )}
    >
      <span className="flex min-w-0 flex-1 flex-col items-start gap-1">
        <span className="text-xs font-semibold text-muted">{label}</span>
        <span className="text-xl font-bold tracking-tight wrap-anywhere tabular-nums sm:text-2xl">
          {value}
        </span>
        <span className="text-xs text-muted">{children}</span>
      </span>
      <IconTile icon={icon} tone={tone} className="max-sm:hidden @max-[9rem]:hidden" />
    </Frame>
  );
}
