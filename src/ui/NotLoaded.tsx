import { CloudOff, RotateCw } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "./Button";
import { Notice } from "./Notice";

interface NotLoadedProps {
  onRetry: () => void;
  /** What could not be loaded; without it, a general sentence. */
  message?: string;
}

/**
 * Stands beside what is missing or old, so that nobody takes silence for good news.
 * In the place of all that a screen shows stands `LoadFailed`.
 */
export function NotLoaded({ onRetry, message }: NotLoadedProps) {
  const { t } = useI18n();
  return (
    <Notice
      role="alert"
      tone="warning"
      icon={CloudOff}
      title={message ?? t("could_not_load_data")}
      action={
        <Button variant="secondary" size="sm" icon={RotateCw} onClick={onRetry}>
          {t("retry")}
        </Button>
      }
    />
  );
}
