/*
 * Turns the backend's loosely written source type into a known source, and filters studies by it.
 */
import type { Hue } from "@/ui/display/hue";
import type { LiteratureResult } from "./api";

export const LiteratureSources = {
  pubmed: { name: "PubMed", hue: "blue" },
  clinical_trials: { name: "ClinicalTrials.gov", hue: "purple" },
  cochrane: { name: "Cochrane Library", hue: "green" },
} satisfies Record<string, { name: string; hue: Hue }>;

/**
 * PubMed must match as a whole, the others anywhere in the text, in either case:
 * "ClinicalTrials.gov" gives "clinical_trials".
 */
export function sourceOf({ source_type = "" }: LiteratureResult): keyof typeof LiteratureSources | undefined {
  if (/^pubmed$/i.test(source_type)) return "pubmed";
  if (/clinical/i.test(source_type)) return "clinical_trials";
  return /cochrane/i.test(source_type) ? "cochrane" : undefined;
}

/**
 * Cochrane studies and unknown ones appear only under "all".
 */
export type SourceFilter = "all" | "pubmed" | "clinical_trials";

export const resultsFrom = (filter: SourceFilter, results: LiteratureResult[]) =>
  results.filter((result) => filter === "all" || sourceOf(result) === filter);
