/*
 * Picks one of three badges for a record: isProcessing is asked first, then "failed" is looked
 * for.
 */
import { CircleAlert, LoaderCircle } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { type CallTranscription, isProcessing } from "../callTranscriptions";

export function ReportStatusBadge({ record }: { record: CallTranscription }) {
  const { t } = useI18n();
  if (isProcessing(record)) {
    return (
      <Badge tone="info" icon={LoaderCircle} className="[&>svg]:animate-spin">
        {t("creport_status_processing")}
      </Badge>
    );
  }
  // Whatever isProcessing turns down and is not "failed" lands here, so a status that this code
  // doesn't know reads as completed.
  if (record.status !== "failed") return <Badge>{t("creport_status_completed")}</Badge>;
  return (
    <Badge tone="danger" icon={CircleAlert}>
      {t("creport_status_failed")}
    </Badge>
  );
}
