/*
 * A waiting screen with a spinner, whose words and optional action come from the parent. Title and
 * hint share a status region, so assistive technology can announce a change in them; the action
 * stays outside it.
 */
import type { ReactNode } from "react";
import { Spinner } from "@/ui/Spinner";

interface UrgentWaitProps {
  title: string;
  hint?: string;
  action?: ReactNode;
}

export function UrgentWait({ title, hint, action }: UrgentWaitProps) {
  return (
    <div className="flex flex-col items-center gap-6 py-6 text-center">
      <span className="flex size-24 items-center justify-center rounded-full bg-brand-soft text-brand">
        <Spinner size={48} />
      </span>
      <div role="status">
        <p className="text-lg font-bold text-balance">{title}</p>
        {hint && <p className="mt-1 text-sm text-balance text-muted">{hint}</p>}
      </div>
      {action}
    </div>
  );
}
