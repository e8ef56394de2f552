import { CloudOff, type LucideIcon, RotateCw } from "lucide-react";
import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "./Button";
import { EmptyState } from "./EmptyState";

interface LoadFailedProps {
  onRetry?: () => void;
  /** What could not be loaded; without it, a general sentence. */
  message?: string;
  /** Where the connection need not be at fault. */
  icon?: LucideIcon;
  /** Why not. */
  text?: string;
  /** Another way on, where it fills the screen. */
  secondaryAction?: ReactNode;
}

/** Something could not be loaded. Never shown for "there is nothing": that is `EmptyState`. */
export function LoadFailed({ onRetry, message, icon = CloudOff, ...rest }: LoadFailedProps) {
  const { t } = useI18n();
  return (
    <EmptyState
      role="alert"
      icon={icon}
      tone="warning"
      title={message ?? t("could_not_load_data")}
      action={
        onRetry && (
          <Button variant="secondary" icon={RotateCw} onClick={onRetry}>
            {t("retry")}
          </Button>
        )
      }
      {...rest}
    />
  );
}
