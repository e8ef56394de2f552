/*
 * Frames any content in a card with an icon, a heading and an optional element at the end of the
 * heading's row.
 */
import type { LucideIcon } from "lucide-react";
import type { ReactNode } from "react";
import { Card } from "@/ui/Card";
import { classes } from "@/ui/classes";

interface PanelProps {
  icon: LucideIcon;
  title: string;
  /** At the end of the title's row. */
  end?: ReactNode;
  className?: string;
  children: ReactNode;
}

/**
 * The title is both the visible heading and the card's accessible name, so the icon can be hidden
 * from screen readers.
 */
export function Panel({ icon: Icon, title, end, className, children }: PanelProps) {
  return (
    <Card aria-label={title} className={classes("flex flex-col gap-4 p-4 sm:p-5", className)}>
      <header className="flex flex-wrap items-center justify-between gap-x-3 gap-y-2">
        <h2 className="flex items-center gap-2 text-base font-bold">
          <Icon size={18} aria-hidden className="shrink-0 text-brand" />
          {title}
        </h2>
        {end}
      </header>
      {children}
    </Card>
  );
}
