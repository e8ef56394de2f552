import type { ReactNode } from "react";
import { classes } from "../classes";

/** What every field of a form takes besides its own properties. */
export interface FieldTexts {
  label: ReactNode;
  /** The label is read out but not drawn, where the surroundings already say it. */
  labelHidden?: boolean;
  /** Beside the label: a word such as "optional", or a link. */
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
    <div
      className={classes("flex min-w-0 flex-wrap content-start items-baseline gap-x-3 gap-y-1.5", className)}
    >
      <label htmlFor={id} className={labelHidden ? "sr-only" : "me-auto text-sm font-semibold"}>
        {label}
      </label>
      <div className="order-1 w-full">{children}</div>
      {/* Drawn beside the label but reached after the field: who types on after Tab must not end up here. */}
      {note && !labelHidden && <div className="text-xs text-muted">{note}</div>}
      {(error || hint) && (
        <p
          id={`${id}-about`}
          className={classes("order-2 w-full text-xs", error ? "font-semibold text-danger" : "text-muted")}
        >
          {error || hint}
        </p>
      )}
    </div>
  );
}
