import type { ReactNode } from "react";
import { Card } from "@/ui/Card";

interface RecordingCardProps {
  title: string;
  subtitle: string;
  badges: ReactNode;
  /** A row below the title. */
  actions?: ReactNode;
  /** `CardSection`s. */
  children: ReactNode;
}

/** The frame of one recorded consultation, for its doctor and for its patient. */
export function RecordingCard({ title, subtitle, badges, actions, children }: RecordingCardProps) {
  return (
    <Card aria-label={title}>
      <header className="flex flex-wrap items-center gap-x-4 gap-y-3 border-b border-line p-4 sm:p-5">
        <div className="min-w-0 flex-1 basis-60">
          <h2 className="text-lg font-bold">{title}</h2>
          <p className="text-xs text-muted">{subtitle}</p>
        </div>
        <div className="flex min-w-0 flex-wrap items-center gap-2">{badges}</div>
        {actions}
      </header>
      <div className="flex flex-col gap-6 p-4 sm:p-5">{children}</div>
    </Card>
  );
}

interface CardSectionProps {
  title: string;
  /** In the title's row. */
  beside?: ReactNode;
  children: ReactNode;
}

export function CardSection({ title, beside, children }: CardSectionProps) {
  return (
    <div className="flex flex-col gap-3">
      <div className="flex flex-wrap items-center gap-x-3 gap-y-2">
        <h3 className="text-sm font-bold">{title}</h3>
        {beside}
      </div>
      {children}
    </div>
  );
}
