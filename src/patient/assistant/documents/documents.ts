import { type BackendAccess, RequestError, request, requestJson } from "@/core/request";
import type {
  DocumentAnalysis,
  DocumentHeading,
  DocumentUploadResult,
  PatientDocument,
} from "@/health/documents";

/** The documents of the patient's record; an answer that is no list counts as none. */
export async function listDocuments(access: BackendAccess) {
  const answer = await requestJson<unknown>(access, "/api/me/documents");
  return Array.isArray(answer) ? (answer as PatientDocument[]) : [];
}

export const removeDocument = (access: BackendAccess, id: PatientDocument["id"]) =>
  request(access, `/api/me/documents/${encodeURIComponent(id)}`, { method: "DELETE" });

export type DraftId = NonNullable<DocumentUploadResult["draft_id"]>;

const draftPath = (id: DraftId) => `/api/documents/drafts/${encodeURIComponent(id)}`;

/** Puts an analysed upload into the record; the stored document may come back without its details. */
export async function saveDraft(access: BackendAccess, id: DraftId): Promise<Partial<PatientDocument>> {
  const answer = await request(access, `${draftPath(id)}/save`, { method: "POST" });
  const document: unknown = await answer.json().catch(() => undefined);
  return document ?? {};
}

/** Whatever the backend answers, the draft is not in the record. */
export async function discardDraft(access: BackendAccess, id: DraftId) {
  await request(access, draftPath(id), { method: "DELETE" }).catch((error) => {
    if (!(error instanceof RequestError) || error.status === 0) throw error;
  });
}

/** An analysis as the results show it: fresh from an upload, or of a stored document. */
export type ShownAnalysis = DocumentUploadResult & DocumentHeading & ReturnType<typeof listsOf>;

/** The stored analysis, which may be kept as text; nothing when it cannot be read. */
export function readAnalysis({ analysis_result: stored }: PatientDocument): DocumentAnalysis | undefined {
  try {
    const analysis: unknown = typeof stored === "string" ? JSON.parse(stored) : stored;
    return typeof analysis === "object" && analysis !== null ? analysis : undefined;
  } catch (error) {
    console.warn("Failed to parse analysis_result:", error);
    return undefined;
  }
}

/** The items of a list that may be missing, or have gaps. */
export const itemsOf = <Item>(list: readonly Item[] | null | undefined): NonNullable<Item>[] =>
  Array.isArray(list) ? list.filter((item) => item !== null && item !== undefined) : [];

/** All lists of an analysis, so that whoever shows them need not ask whether they are there. */
export const listsOf = (analysis: DocumentAnalysis) => ({
  hallazgos: itemsOf(analysis.hallazgos),
  diagnosticos: itemsOf(analysis.diagnosticos),
  medicamentos: itemsOf(analysis.medicamentos),
  biomarcadores: itemsOf(analysis.biomarcadores),
  comparativa_historica: itemsOf(analysis.comparativa_historica),
  preguntas_medico: itemsOf(analysis.preguntas_medico),
});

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
    extracted_text: document.extracted_text ?? undefined,
    summary: resumen || summary || "",
    is_image: document.document_type === "medical_image",
  };
}
