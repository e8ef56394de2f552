import type { ReactNode } from "react";
import { classes } from "./classes";
import { Outcome, type OutcomeProps } from "./Outcome";

interface EmptyStateProps extends Omit<OutcomeProps, "children"> {
  action?: ReactNode;
  secondaryAction?: ReactNode;
}

/** There is nothing here yet: says so, and offers the next step. */
export function EmptyState({ action, secondaryAction, className, ...outcome }: EmptyStateProps) {
  return (
    <Outcome {...outcome} className={classes("px-4 py-12", className)}>
      {(action || secondaryAction) && (
        <div className="flex flex-wrap justify-center gap-3">
          {action}
          {secondaryAction}
        </div>
      )}
    </Outcome>
  );
}
