import type { ReactNode } from "react";
import { Card } from "@/ui/Card";
import { classes } from "@/ui/classes";

interface SectionProps {
  title: string;
  /** Beside the title. */
  badge?: ReactNode;
  className?: string;
  children?: ReactNode;
}

/** A titled card of a doctor's or a place's page. */
export function Section({ title, badge, className, children }: SectionProps) {
  return (
    <Card className={classes("flex min-w-0 flex-col gap-3 p-5 text-sm", className)}>
      <div className="flex flex-wrap items-center justify-between gap-2">
        <h2 className="text-base font-bold">{title}</h2>
        {badge}
      </div>
      {children}
    </Card>
  );
}
