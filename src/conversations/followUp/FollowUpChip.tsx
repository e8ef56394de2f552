import type { ReactNode } from "react";
import { classes } from "@/ui/classes";
import { type Tone, toneLook } from "@/ui/display/tone";

interface FollowUpChipProps {
  tone?: Tone;
  children: ReactNode;
}

/** A measured value or the adherence. Unlike a badge it is never cut short: it breaks. */
export function FollowUpChip({ tone = "neutral", children }: FollowUpChipProps) {
  return (
    <span
      className={classes(
        "inline-flex max-w-full items-center gap-1.5 rounded-md border px-2.5 py-1 text-xs font-semibold",
        tone === "neutral" ? "border-line bg-sunken text-ink" : toneLook[tone],
      )}
    >
      {children}
    </span>
  );
}
