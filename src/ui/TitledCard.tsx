import type { LucideIcon } from "lucide-react";
import type { ComponentProps, ReactNode } from "react";
import { Card } from "./Card";
import { classes } from "./classes";
import type { Tone } from "./display/tone";
import { IconTile } from "./IconTile";

interface TitledCardProps extends ComponentProps<typeof Card> {
  title: string;
  /** "h3" within a section that has a heading of its own. */
  titleAs?: "h2" | "h3";
  icon?: LucideIcon;
  /** The colour of the icon's tile. */
  tone?: Tone;
  subtitle?: ReactNode;
  /** A badge or a small control at the end of the title's row. */
  end?: ReactNode;
  /** Above large print. */
  large?: boolean;
}

/** A card under its heading, which also names it for screen readers. */
export function TitledCard({
  title,
  titleAs: Title = "h2",
  icon,
  tone,
  subtitle,
  end,
  large,
  className,
  children,
  ...rest
}: TitledCardProps) {
  return (
    <Card
      aria-label={title}
      className={classes("flex min-w-0 flex-col gap-4 p-4 wrap-break-word sm:p-5", className)}
      {...rest}
    >
      <header className="flex flex-wrap items-center gap-x-3 gap-y-2">
        <div className={classes("min-w-0 grow", Boolean(subtitle) && "basis-52")}>
          <div className="flex items-center gap-3">
            {icon && <IconTile icon={icon} tone={tone} size="sm" className="max-sm:large-text:hidden" />}
            <Title
              className={classes(
                "min-w-0 leading-snug font-bold",
                large ? "text-xl" : "text-lg max-sm:large-text:text-base",
              )}
            >
              {title}
            </Title>
          </div>
          {subtitle && (
            <p className={classes("text-sm text-muted max-sm:large-text:text-xs", icon ? "mt-2" : "mt-0.5")}>
              {subtitle}
            </p>
          )}
        </div>
        {end}
      </header>
      {children}
    </Card>
  );
}
