import type { LucideIcon } from "lucide-react";
import type { ReactNode } from "react";
import { LinkButton } from "@/ui/LinkButton";

interface EmptyHintProps {
  icon: LucideIcon;
  text: ReactNode;
  action?: string;
  onAction?: () => void;
  tone?: "brand" | "danger";
}

/** Stands in a card that has nothing to show. */
export function EmptyHint({ icon: Icon, text, action, onAction, tone }: EmptyHintProps) {
  return (
    <div className="flex flex-1 flex-col items-center justify-center gap-1 py-6 text-center">
      <Icon size={36} aria-hidden className="mb-1 text-line-strong" />
      <p className="text-sm text-muted">{text}</p>
      {action && (
        <LinkButton onClick={onAction} className={tone === "danger" ? "text-danger!" : undefined}>
          {action}
        </LinkButton>
      )}
    </div>
  );
}
