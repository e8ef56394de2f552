import {
  type DocumentHeading,
  type DocumentUploadResult,
  listsOf,
  type PatientDocument,
  readAnalysis,
} from "@/health/documents";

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
