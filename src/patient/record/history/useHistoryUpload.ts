import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import { type DocumentUploadResult, uploadDocuments } from "@/health/documents";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";

export type HistoryUpload = ReturnType<typeof useHistoryUpload>;

/** A report on its way into the history. It is a draft until the patient decides to keep it. */
export function useHistoryUpload(access: BackendAccess) {
  const { t, language } = useI18n();
  const [outcome, setOutcome] = useState<Pick<DocumentUploadResult, "draft_id" | "results">>();
  const [kept, setKept] = useState(0);
  const upload = useAction(
    access,
    (access, files: File[]) => uploadDocuments(access, files, { language, draft: true }),
    {
      failure: { otherwise: "mh_upload_error", detail: "ignored" },
      inline: true,
      onDone: (result) => {
        if (result?.unreadable) return upload.setError(t("text_extraction_failed"));
        setOutcome(result ?? {});
        if (!result?.draft_id) keep();
      },
    },
  );

  function keep() {
    upload.clearError();
    setOutcome((now) => ({ results: now?.results }));
    setKept((count) => count + 1);
  }

  return {
    busy: upload.busy,
    error: upload.error,
    draftId: outcome?.draft_id,
    /** One for each file of the upload. */
    results: outcome?.results,
    done: outcome !== undefined && !outcome.draft_id,
    /** Grows with each document that reached the record. */
    kept,
    keep,
    discard: () => setOutcome(undefined),
    send(files: File[]) {
      setOutcome(undefined);
      void upload.run(files);
    },
  };
}
