import { type ReactNode, useId } from "react";
import { Card } from "@/ui/Card";

export function SettingsGroup({
  title,
  hint,
  children,
}: {
  title: string;
  hint?: string;
  children: ReactNode;
}) {
  const titleId = useId();
  return (
    <Card role="group" aria-labelledby={titleId} className="flex flex-col gap-3 p-4 sm:p-6">
      <div>
        <h2 id={titleId} className="font-bold">
          {title}
        </h2>
        {hint && <p className="mt-0.5 text-xs text-muted">{hint}</p>}
      </div>
      {children}
    </Card>
  );
}
