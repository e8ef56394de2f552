import { type BackendAccess, isRefusal, request } from "@/core/request";
import { parseAnswer } from "@/core/streams";
import {
  type DocumentHeading,
  type DocumentUploadResult,
  listsOf,
  type PatientDocument,
  readAnalysis,
} from "@/health/documents";

export const removeDocument = (access: BackendAccess, id: PatientDocument["id"]) =>
  request(access, "/api/me/documents/:id", { method: "DELETE", params: { id } });

export type DraftId = NonNullable<DocumentUploadResult["draft_id"]>;

/** Puts an analysed upload into the record; the stored document may come back without its details. */
export async function saveDraft(access: BackendAccess, id: DraftId): Promise<Partial<PatientDocument>> {
  const answer = await request(access, "/api/documents/drafts/:id/save", { method: "POST", params: { id } });
  const document: unknown = await answer
    .text()
    .then(parseAnswer)
    .catch(() => undefined);
  return document ?? {};
}

/** Whatever the backend answers, the draft is not in the record. */
export async function discardDraft(access: BackendAccess, id: DraftId) {
  await request(access, "/api/documents/drafts/:id", { method: "DELETE", params: { id } }).catch((error) => {
    if (!isRefusal(error)) throw error;
  });
}

/** An analysis as the results show it: fresh from an upload, or of a stored document. */
export type ShownAnalysis = DocumentUploadResult & DocumentHeading & ReturnType<typeof listsOf>;

/** A stored document with its analysis; nothing when it has none that can be shown. */
export function shownAnalysisOf(document: PatientDocument): ShownAnalysis | undefined {
  const analysis = readAnalysis(document);
  if (!analysis) return undefined;
  const { resumen, summary, smart_referral, recomendacion } = analysis;
  // An analysis may be kept with all that the upload answered. Its name, its draft and its question
  // to go on with belong to that moment.
  return {
    ...document,
    ...listsOf(analysis),
    smart_referral,
    recomendacion,
    summary: resumen || summary || "",
    is_image: document.document_type === "medical_image",
  };
}
