import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import { type DocumentUploadResult, uploadDocuments } from "@/health/documents";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";

export type HistoryUpload = ReturnType<typeof useHistoryUpload>;

/** A report on its way into the history. It is a draft until the patient decides to keep it. */
export function useHistoryUpload(access: BackendAccess) {
  const { language } = useI18n();
  const [outcome, setOutcome] = useState<{ draftId?: DocumentUploadResult["draft_id"] }>();
  const [kept, setKept] = useState(0);
  const upload = useAction(
    access,
    (access, files: File[]) => uploadDocuments(access, files, { language, draft: true }),
    {
      failure: { otherwise: "mh_upload_error", detail: "ignored" },
      inline: true,
      onDone: (result) => (result?.draft_id ? setOutcome({ draftId: result.draft_id }) : keep()),
    },
  );

  function keep() {
    upload.clearError();
    setOutcome({});
    setKept((count) => count + 1);
  }

  return {
    busy: upload.busy,
    error: upload.error,
    draftId: outcome?.draftId,
    done: outcome !== undefined && !outcome.draftId,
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
