import type { ComponentProps, ReactNode } from "react";
import { classes } from "../classes";

/** One of many short choices, such as a filter or a suggestion. */
export function Chip({
  pressed,
  ...rest
}: Omit<ComponentProps<"button">, "className"> & { pressed: boolean }) {
  return (
    <button
      type="button"
      aria-pressed={pressed}
      className={classes(
        "min-h-10 max-w-full shrink-0 rounded-[1.25rem] border px-3.5 py-1 text-xs font-semibold transition-colors",
        pressed
          ? "border-transparent bg-brand text-white"
          : "border-line bg-surface text-muted hover:border-line-strong hover:text-ink",
      )}
      {...rest}
    />
  );
}

interface ChipRowProps {
  label: string;
  /** The label is read out but not drawn, where a heading already says it. */
  labelHidden?: boolean;
  children: ReactNode;
}

/** Chips across the width of a page: one row that scrolls on a phone, as many as it takes elsewhere. */
export function ChipRow({ label, labelHidden, children }: ChipRowProps) {
  return (
    <fieldset className="min-w-0">
      <legend className={labelHidden ? "sr-only" : "mb-1 text-sm font-semibold"}>{label}</legend>
      <div className="-mx-4 flex gap-2 overflow-x-auto px-4 py-1 [scrollbar-width:none] sm:flex-wrap">
        {children}
      </div>
    </fieldset>
  );
}
