import { type LucideIcon, TriangleAlert } from "lucide-react";
import type { ReactNode } from "react";
import { classes } from "./classes";

export interface Fact {
  label: string;
  value?: ReactNode;
  icon?: LucideIcon;
  /** Takes the whole width. */
  wide?: boolean;
  /** Must not be overlooked, such as an allergy. */
  warns?: boolean;
}

interface FactsProps {
  facts: readonly Fact[];
  /** Stands for a value that was not given. Without it, that row is left out. */
  missing?: string;
  /** Arranges the pairs. */
  className?: string;
}

/** Values to be read, each under its name. */
export function Facts({ facts, missing, className }: FactsProps) {
  return (
    <dl className={className}>
      {facts
        .filter(({ value }) => value || missing)
        .map(({ label, value, wide, warns, icon: Icon = warns ? TriangleAlert : undefined }) => (
          <div
            key={label}
            className={classes(
              "min-w-0",
              wide && "col-span-full",
              warns && "-mx-2 rounded-md border border-danger-line bg-danger-soft p-2",
            )}
          >
            <dt
              className={classes(
                "flex items-center gap-1.5 text-xs",
                warns ? "font-semibold text-danger" : "text-muted",
              )}
            >
              {Icon && <Icon size={14} aria-hidden className="shrink-0" />}
              {label}
            </dt>
            <dd
              className={classes(
                "mt-0.5 text-sm wrap-anywhere whitespace-pre-line",
                value ? "font-semibold" : "text-muted",
              )}
            >
              {typeof value === "string" && value ? <bdi>{value}</bdi> : value || missing}
            </dd>
          </div>
        ))}
    </dl>
  );
}
