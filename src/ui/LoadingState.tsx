/*
 * Fills the room of content that is still loading, either with pulsing bars or with a centred
 * `Spinner`.
 */
import { classes } from "./classes";
import { Spinner } from "./Spinner";

interface LoadingStateProps {
  /**
   * Drawn below the spinner only; with `rows` above 0 it is ignored.
   */
  label?: string;
  /** This many placeholder bars in place of the spinner, where a list will appear. */
  rows?: number;
  className?: string;
}

export function LoadingState({ label, rows = 0, className }: LoadingStateProps) {
  // With `rows` at 3 three bars are drawn; the default 0 falls through to the spinner.
  if (rows > 0) {
    return (
      <div aria-busy="true" className={classes("flex flex-col gap-3", className)}>
        {Array.from({ length: rows }, (_, row) => (
          <div key={row} className="h-20 animate-pulse rounded-lg bg-sunken" />
        ))}
      </div>
    );
  }
  return (
    <div
      aria-busy="true"
      className={classes("flex flex-col items-center justify-center gap-3 py-12", className)}
    >
      <Spinner size={32} className="text-brand" />
      {label && <p className="text-sm text-muted">{label}</p>}
    </div>
  );
}
