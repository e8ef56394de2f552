import type { LucideIcon } from "lucide-react";
import type { ReactNode } from "react";
import { Card } from "./Card";
import { classes } from "./classes";
import type { Tone } from "./display/tone";
import { IconTile } from "./IconTile";

interface TitledCardProps {
  title: string;
  icon?: LucideIcon;
  /** Sets the icon on a tile of this colour. */
  tone?: Tone;
  subtitle?: string;
  /** A badge or a small control at the end of the title's row. */
  end?: ReactNode;
  className?: string;
  children: ReactNode;
}

/** A card under its heading, which also names it for screen readers. */
export function TitledCard({ title, icon: Icon, tone, subtitle, end, className, children }: TitledCardProps) {
  return (
    <Card
      aria-label={title}
      className={classes("flex min-w-0 flex-col gap-4 p-4 wrap-break-word sm:p-5", className)}
    >
      <header className="flex flex-wrap items-center gap-x-3 gap-y-2">
        <div className={classes("min-w-0 grow", subtitle && "basis-52")}>
          <h2
            className={classes(
              "flex items-center text-base font-bold",
              tone ? "gap-3 leading-snug" : "gap-2",
            )}
          >
            {Icon && tone && <IconTile icon={Icon} tone={tone} />}
            {Icon && !tone && <Icon size={18} aria-hidden className="shrink-0 text-brand" />}
            <span className="min-w-0">{title}</span>
          </h2>
          {subtitle && <p className="mt-0.5 text-xs text-muted">{subtitle}</p>}
        </div>
        {end}
      </header>
      {children}
    </Card>
  );
}
