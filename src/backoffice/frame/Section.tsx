import type { ReactNode } from "react";
import { Card } from "@/ui/Card";
import { classes } from "@/ui/classes";

interface SectionProps {
  title: string;
  subtitle?: string;
  /** A badge at the end of the title's row. */
  end?: ReactNode;
  className?: string;
  children: ReactNode;
}

/** A card of the back office, under its heading. */
export function Section({ title, subtitle, end, className, children }: SectionProps) {
  return (
    <Card className={classes("flex min-w-0 flex-col gap-4 p-4 wrap-break-word sm:p-6", className)}>
      <header className="flex flex-wrap items-start gap-x-4 gap-y-2">
        <div className="min-w-0 flex-1 basis-52">
          <h2 className="text-base font-bold">{title}</h2>
          {subtitle && <p className="mt-0.5 text-xs text-muted">{subtitle}</p>}
        </div>
        {end}
      </header>
      {children}
    </Card>
  );
}
