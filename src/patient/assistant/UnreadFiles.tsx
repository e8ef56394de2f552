import { type DocumentUploadResult, unreadFiles } from "@/health/documents";
import { useI18n } from "@/i18n/useI18n";
import { Notice } from "@/ui/Notice";

export function UnreadFiles(upload: Pick<DocumentUploadResult, "results">) {
  const { t } = useI18n();
  return unreadFiles(upload).map((name, place) => (
    <Notice key={place} tone="warning" title={name}>
      {t("text_extraction_failed")}
    </Notice>
  ));
}
