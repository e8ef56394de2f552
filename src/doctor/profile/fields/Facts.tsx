import type { ReactNode } from "react";
import { classes } from "@/ui/classes";

export interface Fact {
  label: string;
  value?: ReactNode;
  /** Takes the whole width. */
  wide?: boolean;
}

interface FactsProps {
  facts: Fact[];
  /** Stands for a value that was not given. Without it, that row is left out. */
  missing?: string;
  className?: string;
}

/** What a form holds, to be read. */
export function Facts({ facts, missing, className }: FactsProps) {
  return (
    <dl className={className}>
      {facts
        .filter(({ value }) => value || missing)
        .map(({ label, value, wide }) => (
          <div key={label} className={classes("min-w-0", wide && "col-span-full")}>
            <dt className="text-xs text-muted">{label}</dt>
            <dd className={classes("mt-0.5 text-sm wrap-anywhere", value ? "font-semibold" : "text-muted")}>
              {typeof value === "string" && value ? <bdi>{value}</bdi> : value || missing}
            </dd>
          </div>
        ))}
    </dl>
  );
}
