import type { Translate } from "@/i18n/lookup";

const LEGACY_REPORT_PATTERN = /prediagn[óo]stico|posibles orientaciones cl[íi]nicas/i;
/** The backend may write this line while it searches. */
const SEARCH_MARKER = /\s*\*\[Buscando en repositorios médicos oficiales\.\.\.\]\*\s*/;

/** An answer as it may be shown: old reports that named diagnoses are not, and the search line goes with the first words. */
export function shownAnswer(words: string, t: Translate): string {
  if (LEGACY_REPORT_PATTERN.test(words)) return t("legacy_report_hidden");
  const answer = words.replace(SEARCH_MARKER, "\n");
  return answer.trim() ? answer : words;
}
