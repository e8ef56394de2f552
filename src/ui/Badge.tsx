import type { LucideIcon } from "lucide-react";
import type { ReactNode } from "react";
import { classes } from "./classes";
import { type Hue, hueLook } from "./display/hue";
import { type Tone, toneLook } from "./display/tone";

interface BadgeProps {
  tone?: Tone;
  /** In place of a tone, for what only tells kinds apart. */
  hue?: Hue;
  icon?: LucideIcon;
  /** A point beside the word; it pulses for what is going on now. */
  dot?: "still" | "pulsing";
  className?: string;
  children: ReactNode;
}

/** A word on the state of something: an appointment, a document, a verification. */
export function Badge({ tone = "neutral", hue, icon: Icon, dot, className, children }: BadgeProps) {
  return (
    <span
      className={classes(
        "inline-flex max-w-full items-center gap-1.5 rounded-[0.875rem] px-2.5 py-1 text-xs leading-tight font-semibold",
        hue ? hueLook(hue) : toneLook[tone],
        className,
      )}
    >
      {dot && (
        <span
          className={classes(
            "size-2 shrink-0 rounded-full",
            hue ? "bg-hue" : "bg-current",
            dot === "pulsing" && "animate-pulse",
            Icon && "order-last",
          )}
        />
      )}
      {Icon && <Icon size={14} aria-hidden className="shrink-0" />}
      <span className="min-w-0 wrap-break-word">{children}</span>
    </span>
  );
}
