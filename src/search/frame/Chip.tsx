/*
 * Draws a rounded button whose colours and `aria-pressed` both follow `chosen`, a state that the
 * caller keeps. `className` is added to the chip's own classes, while the other attributes are
 * spread last and so override those set before them.
 */
import type { ComponentProps } from "react";
import { classes } from "@/ui/classes";

interface ChipProps extends ComponentProps<"button"> {
  chosen: boolean;
}

/** One specialty of a row of them. */
export function Chip({ chosen, className, ...rest }: ChipProps) {
  return (
    <button
      type="button"
      aria-pressed={chosen}
      className={classes(
        "flex min-h-11 shrink-0 items-center gap-2 rounded-full border px-4 text-sm font-semibold whitespace-nowrap transition-colors",
        chosen
          ? "border-transparent bg-brand text-white"
          : "border-line bg-surface hover:border-brand-line hover:bg-brand-soft",
        className,
      )}
      {...rest}
    />
  );
}
