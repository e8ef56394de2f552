import type { ReactNode } from "react";
import { classes } from "./classes";

/** What every field of a form takes besides its own properties. */
export interface FieldTexts {
  label: ReactNode;
  /** The label is read out but not drawn, where the surroundings already say it. */
  labelHidden?: boolean;
  /** A word beside the label, such as "optional". */
  note?: ReactNode;
  hint?: ReactNode;
  /** Says what is wrong and marks the field. */
  error?: ReactNode;
  className?: string;
}

interface FieldFrameProps extends FieldTexts {
  id: string;
  children: ReactNode;
}

/** The look that text fields, lists of choices and search fields share. */
export const fieldLook = classes(
  "w-full min-h-12 rounded-md border border-line-strong bg-surface px-4 py-2.5 text-base text-ellipsis text-ink transition-colors",
  "hover:border-faint focus:border-brand focus:ring-3 focus:ring-brand/20 focus:outline-none",
  "disabled:cursor-not-allowed disabled:bg-sunken disabled:text-muted",
  "aria-invalid:border-danger aria-invalid:focus:ring-danger/20",
);

/** The attributes that tie a field to its hint and its error. */
export function fieldMarks(id: string, { hint, error }: FieldTexts) {
  return {
    id,
    "aria-invalid": error ? true : undefined,
    "aria-describedby": error || hint ? `${id}-about` : undefined,
  };
}

/** Label above, hint or error below: the same for every field. */
export function FieldFrame({
  id,
  label,
  labelHidden,
  note,
  hint,
  error,
  className,
  children,
}: FieldFrameProps) {
  return (
    <div className={classes("flex min-w-0 flex-col gap-1.5", className)}>
      <div className={labelHidden ? "sr-only" : "flex items-baseline justify-between gap-3"}>
        <label htmlFor={id} className="text-sm font-semibold">
          {label}
        </label>
        {note && <span className="text-xs text-muted">{note}</span>}
      </div>
      {children}
      {(error || hint) && (
        <p
          id={`${id}-about`}
          className={classes("text-xs", error ? "font-semibold text-danger" : "text-muted")}
        >
          {error || hint}
        </p>
      )}
    </div>
  );
}
