import { CloudOff, RotateCw } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Notice } from "@/ui/Notice";

/** Stands beside what is missing or old, so that nobody takes silence for good news. */
export function NotLoaded({ onRetry }: { onRetry: () => void }) {
  const { t } = useI18n();
  return (
    <Notice
      tone="warning"
      icon={CloudOff}
      title={t("could_not_load_data")}
      action={
        <Button variant="secondary" size="sm" icon={RotateCw} onClick={onRetry}>
          {t("retry")}
        </Button>
      }
    />
  );
}
