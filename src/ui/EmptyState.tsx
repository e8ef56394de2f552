import type { LucideIcon } from "lucide-react";
import type { ReactNode } from "react";
import { classes } from "./classes";
import { IconTile } from "./IconTile";

interface EmptyStateProps {
  icon?: LucideIcon;
  title: ReactNode;
  /** "h1" where it is all that a screen shows. */
  titleAs?: "p" | "h1";
  text?: ReactNode;
  action?: ReactNode;
  secondaryAction?: ReactNode;
  className?: string;
}

/** There is nothing here yet: says so, and offers the next step. */
export function EmptyState({
  icon,
  title,
  titleAs: Title = "p",
  text,
  action,
  secondaryAction,
  className,
}: EmptyStateProps) {
  return (
    <div className={classes("flex flex-col items-center px-4 py-12 text-center", className)}>
      {icon && <IconTile icon={icon} size="lg" className="mb-5" />}
      <div className="max-w-96 space-y-2">
        <Title className="text-lg font-bold text-balance">{title}</Title>
        {text && <p className="text-sm text-pretty text-muted">{text}</p>}
      </div>
      {(action || secondaryAction) && (
        <div className="mt-6 flex flex-wrap justify-center gap-3">
          {action}
          {secondaryAction}
        </div>
      )}
    </div>
  );
}
