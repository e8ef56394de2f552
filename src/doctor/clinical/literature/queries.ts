import { type DocumentUploadResult, itemTexts } from "@/health/documents";
import { plainWords } from "@/ui/text/figureMarks";

/** The profile of whoever searches. */
export interface Searcher {
  id?: unknown;
  chronic_conditions?: unknown;
}

export const LiteratureTopics = [
  "medsearch_topic_immunotherapy",
  "medsearch_topic_oncology",
  "medsearch_topic_cardiology",
  "medsearch_topic_diabetes",
  "medsearch_topic_alzheimer",
  "medsearch_topic_cell_rna",
  "medsearch_topic_longevity",
  "medsearch_topic_preventive",
] as const;

/** The first condition of a profile; "" when it names none. */
export function firstConditionOf({ chronic_conditions: conditions }: Searcher = {}): string {
  const first = typeof conditions === "string" ? conditions.split(",")[0]!.trim() : "";
  return /^(ninguna|none)$/i.test(first) ? "" : first;
}

/** What a document is about: its first diagnoses, else its first findings, else how its summary begins. */
export function queryFromDocument({ diagnosticos, hallazgos, summary = "" }: DocumentUploadResult): string {
  return (
    itemTexts(diagnosticos).slice(0, 3).join(" ") ||
    itemTexts(hallazgos).slice(0, 2).join(" ") ||
    plainWords(summary.split(/\.(?!\d)/)[0]!).trim()
  );
}
