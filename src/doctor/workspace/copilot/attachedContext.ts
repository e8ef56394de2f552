import { type DocumentUploadResult, itemTexts } from "@/health/documents";
import type { Translate } from "@/i18n/lookup";

const LONGEST_TEXT = 1500;

/** What was read in the attached files, as it follows the doctor's question on its way to the copilot. */
export function attachedContext(read: DocumentUploadResult, t: Translate): string {
  const markers = (read.biomarcadores ?? [])
    .filter(({ parametro }) => parametro)
    .map(
      ({ parametro, valor, unidad, estado }) =>
        `${parametro}: ${valor ?? ""} ${unidad ?? ""} (${estado ?? ""})`,
    )
    .join(", ");
  const parts = [
    ["doctordashboard_ctx_summary", " ", read.summary],
    ["doctordashboard_ctx_findings", " ", itemTexts(read.hallazgos).join("; ")],
    ["doctordashboard_ctx_diagnoses", " ", itemTexts(read.diagnosticos).join("; ")],
    ["doctordashboard_ctx_biomarkers", " ", markers],
    ["doctordashboard_ctx_ocr_text", "\n", read.extracted_text?.slice(0, LONGEST_TEXT)],
  ] as const;
  const heading = `[${t("doctordashboard_ctx_attached_docs")}: ${read.filename || t("doctordashboard_estudio_clinico")}]`;
  const lines = parts.flatMap(([key, gap, text]) => (text ? `${t(key)}:${gap}${text}` : []));
  return `\n\n${[heading, ...lines].join("\n")}`;
}
