import type { DocumentUploadResult } from "@/health/documents";
import { useI18n } from "@/i18n/useI18n";
import { Notice } from "@/ui/Notice";

/** Names the files of an upload in which nothing could be read: what else is said is not about them. */
export function UnreadFiles({ results = [] }: Pick<DocumentUploadResult, "results">) {
  const { t } = useI18n();
  const unread = results.filter(({ unreadable }) => unreadable);
  return unread.map(({ filename }, place) => (
    <Notice key={place} tone="warning" title={filename}>
      {t("text_extraction_failed")}
    </Notice>
  ));
}
