import { inOneLine } from "@/core/text";
import { documentDate, itemsOf, type PatientDocument, readAnalysis } from "@/health/documents";
import type { FactSource } from "@/health/facts";
import { plainWords } from "@/ui/text/figureMarks";

const EXCERPT_LENGTH = 180;

/** "" for a document that has neither a title nor a file name. */
export const documentTitle = ({ titulo, filename }: PatientDocument) =>
  titulo?.trim() || (filename ?? "").replace(/\.[a-z\d]{2,5}$/i, "");

export const documentSource = (document: PatientDocument): FactSource => ({
  id: document.id,
  name: documentTitle(document),
  date: documentDate(document),
  url: document.original_url ?? null,
});

export const labValues = (document: PatientDocument) =>
  itemsOf(readAnalysis(document)?.biomarcadores).filter(({ parametro }) => String(parametro ?? "").trim());

/** Every other document is a report. */
export const isLabDocument = (document: PatientDocument) => labValues(document).length > 0;

export function summaryText(document: PatientDocument): string {
  const analysis = readAnalysis(document);
  return String(analysis?.resumen || analysis?.summary || "").trim();
}

const withoutMarkup = (text: string) => inOneLine(plainWords(text));

/** The first paragraph in plain words, cut between two of them. */
export function reportExcerpt(summary: string): string {
  const paragraph = withoutMarkup(summary.split(/\n\s*\n/)[0]!);
  if (paragraph.length <= EXCERPT_LENGTH) return paragraph;
  return `${paragraph.slice(0, EXCERPT_LENGTH).replace(/ \S*$/, "")}…`;
}

export const saysMoreThanExcerpt = (summary: string) => withoutMarkup(summary) !== reportExcerpt(summary);

/** Reports and lab analyses apart, each newest first. */
export function sortDocuments(documents: readonly PatientDocument[]) {
  const sorted = [...documents].sort((one, other) => documentDate(other).localeCompare(documentDate(one)));
  return { reports: sorted.filter((one) => !isLabDocument(one)), analyses: sorted.filter(isLabDocument) };
}
