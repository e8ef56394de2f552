import { formOf } from "@/core/formData";
import { type BackendAccess, requestJson } from "@/core/request";
import { parseAnswer } from "@/core/streams";

/** One lab value, with the laboratory's own reference range as the report writes it. */
export interface Biomarker {
  parametro?: string;
  valor?: string | number;
  unidad?: string;
  rango_referencia?: string;
  /** How the value stands to the range: "elevado", "alto", "bajo", "normal" or "sin_rango". */
  estado?: string;
}

/** A finding or a diagnosis; `itemText` reads it. */
export type WrittenItem = string | { texto?: string; descripcion?: string; nombre?: string; name?: string };

/** A medication with its regimen; `medicationText` reads it. */
type WrittenMedication = string | { medication_name?: string; dosage?: string; frequency?: string };

/** A value beside the one of an earlier study. */
interface ValueChange {
  parametro: string;
  valor_anterior?: number | string;
  valor_actual?: number | string;
}

/** What the backend reads out of a document. Any part may be missing. */
export interface DocumentAnalysis {
  /** Markdown. Older analyses and the answer of an upload call it `summary`. */
  resumen?: string;
  summary?: string;
  hallazgos?: WrittenItem[];
  diagnosticos?: WrittenItem[];
  medicamentos?: WrittenMedication[];
  biomarcadores?: Biomarker[];
  comparativa_historica?: ValueChange[];
  preguntas_medico?: string[];
  pregunta_seguimiento?: string;
  smart_referral?: { specialty?: string };
  recomendacion?: string;
}

/** What the document says about itself. */
export interface DocumentHeading {
  titulo?: string;
  medico?: string;
  /** A calendar date, such as "2026-03-09". */
  fecha_documento?: string;
}

/** A document of the patient's record. */
export interface PatientDocument extends DocumentHeading {
  id: number | string;
  filename: string;
  created_at?: string;
  category?: string;
  /** "medical_image" for X-rays, scans and clinical photographs. */
  document_type?: string;
  /** The analysis or its JSON text. */
  analysis_result?: DocumentAnalysis | string;
  extracted_text?: string;
  original_url?: string;
  file_size_label?: string;
}

/** The day written on it, else the moment it was uploaded; "" without either. */
export const documentDate = (document: PatientDocument) =>
  document.fecha_documento || document.created_at || "";

export interface DocumentUploadResult extends Omit<DocumentAnalysis, "resumen"> {
  filename?: string;
  /** All that could be read in the uploaded files. */
  extracted_text?: string;
  unreadable?: boolean;
  /** The analysis waits to be kept or dropped. */
  draft_id?: number | string;
  /** The document was stored at once. */
  id?: number | string;
  doc_meta?: DocumentHeading;
  is_image?: boolean;
  /** One for each file. */
  results?: DocumentUploadResult[];
}

/** The names of the files of an upload in which nothing could be read: what else it says is not about them. */
export const unreadFiles = (upload?: Pick<DocumentUploadResult, "results">) =>
  (upload?.results ?? []).flatMap(({ unreadable, filename = "" }) => (unreadable ? [filename] : []));

interface DocumentUpload {
  language?: string;
  /** Only analysed; the person then decides whether it is kept. */
  draft?: boolean;
  /** A file that comes alone is sent in the field `file` too, as the library and the assistant do. */
  repeatSingle?: boolean;
  pdfPassword?: string;
  /** Whose record a doctor adds the document to. */
  patientId?: string;
}

/** The documents of the patient's record; an answer that is no list counts as none. */
export async function listDocuments(access: BackendAccess) {
  const answer = await requestJson<unknown>(access, "/api/me/documents");
  return Array.isArray(answer) ? (answer as PatientDocument[]) : [];
}

/** Has files read and analysed; without `draft` they are also stored. */
export async function uploadDocuments(
  access: BackendAccess,
  files: readonly File[],
  { language, draft, repeatSingle, pdfPassword, patientId }: DocumentUpload = {},
): Promise<DocumentUploadResult> {
  const body = formOf({
    files,
    file: repeatSingle && files.length === 1 ? files[0] : undefined,
    patient_id: patientId || undefined,
    language: language || undefined,
    save: draft ? "false" : undefined,
    pdf_password: pdfPassword || undefined,
  });
  return requestJson(access, "/api/documents/upload", {
    method: "POST",
    body,
  });
}

/** The words of a finding or a diagnosis; "" when it has none. */
export function itemText(item: WrittenItem | null | undefined): string {
  if (typeof item === "string") return item;
  return item?.texto || item?.descripcion || item?.nombre || item?.name || "";
}

/** The words of all items that have any. */
export const itemTexts = (items: readonly WrittenItem[] | null | undefined) =>
  (items ?? []).map(itemText).filter(Boolean);

export function medicationText(item: WrittenMedication | null | undefined): string {
  if (typeof item === "string") return item;
  return [item?.medication_name, item?.dosage, item?.frequency].filter(Boolean).join(" · ");
}

/** The stored analysis, which may be kept as text; nothing when it cannot be read. */
export function readAnalysis({ analysis_result: stored }: PatientDocument): DocumentAnalysis | undefined {
  try {
    const analysis: unknown = typeof stored === "string" ? parseAnswer(stored) : stored;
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
