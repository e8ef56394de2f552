/*
 * Lays out a screen's title, its optional back button and subtitle, and its actions. The title's
 * block and the actions are items of one wrapping row, so the actions drop to a line of their own
 * when space runs out.
 */
import type { ReactNode } from "react";
import { BackButton } from "./BackButton";
import { classes } from "./classes";

/**
 * `Screen` extends this and hands on what it does not use itself, so a property added here becomes
 * one of `Screen` too.
 */
export interface ScreenHeaderProps {
  title: ReactNode;
  subtitle?: ReactNode;
  onBack?: () => void;
  /**
   * Has an effect only together with `onBack`.
   */
  backLabel?: string;
  /** Buttons at the end of the title's row. */
  actions?: ReactNode;
}

/** A screen's title with the way back. On a phone the subtitle takes the whole width below them. */
export function ScreenHeader({ title, subtitle, onBack, backLabel, actions }: ScreenHeaderProps) {
  // From `sm` up the back button spans two rows, beside title and subtitle; without a subtitle the
  // title spans both, which keeps it centred on the button.
  return (
    <header className="flex flex-wrap items-start gap-x-3 gap-y-4">
      <div
        className={classes(
          "grid min-w-0 flex-1 items-center gap-x-3 self-center",
          onBack ? "basis-60 grid-cols-[auto_minmax(0,1fr)]" : "basis-48 grid-cols-1",
        )}
      >
        {onBack && (
          <BackButton iconOnly label={backLabel} onClick={onBack} className="self-start sm:row-span-2" />
        )}
        <h1
          className={classes(
            "text-2xl font-bold tracking-tight text-balance wrap-break-word max-sm:large-text:text-lg",
            !subtitle && "sm:row-span-2",
          )}
        >
          {title}
        </h1>
        {subtitle && (
          <p
            className={classes(
              "mt-0.5 text-sm text-muted max-sm:large-text:text-xs",
              onBack && "max-sm:col-span-2 max-sm:mt-2",
            )}
          >
            {subtitle}
          </p>
        )}
      </div>
      {actions && <div className="flex min-w-0 flex-wrap items-center gap-2">{actions}</div>}
    </header>
  );
}
