import type { ReactNode } from "react";
import { classes } from "../classes";

/** Keeps the way to save in view while a long form scrolls. On a phone it lies on the screen's edge. */
export function SaveBar({ className, children }: { className?: string; children: ReactNode }) {
  return (
    <div
      data-save-bar
      className={classes(
        "sticky z-20 flex flex-wrap items-center justify-end gap-2 border-y border-line bg-surface p-2.5 low:static",
        "bottom-0 max-sm:-mx-4 max-sm:px-4 max-sm:pb-[max(0.625rem,env(safe-area-inset-bottom))]",
        "sm:bottom-[max(0.5rem,env(safe-area-inset-bottom))] sm:rounded-xl sm:border-x",
        // The second shadow has the page's colour: no strip of the form shows beneath the bar.
        "sm:shadow-[var(--shadow-md),0_1rem_0_var(--color-canvas)]",
        className,
      )}
    >
      {children}
    </div>
  );
}
