import type { ReactNode } from "react";

interface ViewTitleProps {
  title: string;
  text: string;
  action?: ReactNode;
}

export function ViewTitle({ title, text, action }: ViewTitleProps) {
  return (
    <header className="flex flex-wrap items-center justify-between gap-3">
      <div className="min-w-0">
        <h1 className="text-2xl font-bold tracking-tight wrap-break-word max-sm:large-text:text-lg">
          {title}
        </h1>
        <p className="mt-0.5 text-sm text-muted">{text}</p>
      </div>
      {action}
    </header>
  );
}
