import { CloudOff, RotateCw } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "./Button";
import { classes } from "./classes";
import { IconTile } from "./IconTile";

interface LoadFailedProps {
  onRetry: () => void;
  /** What could not be loaded; without it, a general sentence. */
  message?: string;
  className?: string;
}

/** Something could not be loaded. Never shown for "there is nothing": that is `EmptyState`. */
export function LoadFailed({ onRetry, message, className }: LoadFailedProps) {
  const { t } = useI18n();
  return (
    <div role="alert" className={classes("flex flex-col items-center px-4 py-12 text-center", className)}>
      <IconTile icon={CloudOff} size="lg" tone="warning" className="mb-5" />
      <p className="max-w-96 text-base font-semibold text-balance">{message ?? t("could_not_load_data")}</p>
      <Button variant="secondary" icon={RotateCw} onClick={onRetry} className="mt-6">
        {t("retry")}
      </Button>
    </div>
  );
}
