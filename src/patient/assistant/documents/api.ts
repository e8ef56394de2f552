import { type BackendAccess, request, unlessRefused } from "@/core/request";
import { parseAnswer } from "@/core/streams";
import type { DocumentUploadResult, PatientDocument } from "@/health/documents";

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
  await unlessRefused(request(access, "/api/documents/drafts/:id", { method: "DELETE", params: { id } }));
}
