import { GraduationCap, ShieldCheck } from "lucide-react";
import { splitAtCitations } from "@/ui/text/citations";
import type { SynthesisMode, SynthesisResult, SynthesisStreamLine } from "./api";

export const SynthesisModes = {
  consensus: { icon: ShieldCheck, title: "srch_consensus", text: "srch_consensus_desc" },
  university: { icon: GraduationCap, title: "srch_university", text: "srch_university_desc" },
} as const;

export interface SynthesisProgress {
  kind: SynthesisMode;
  /** How much each source that is done has found. */
  sources: Record<string, number>;
  writing: boolean;
}

export function withStep(progress: SynthesisProgress, { stage, source, count = 0 }: SynthesisStreamLine) {
  if (stage === "source" && source) return { ...progress, sources: { ...progress.sources, [source]: count } };
  return stage === "writing" ? { ...progress, writing: true } : progress;
}

/** Each paragraph as its words and, between them, the numbers of the references cited that exist. */
export function paragraphsOf({ summary = "", references = [] }: SynthesisResult): (string | number)[][] {
  const cite = (number: number) => (references[number - 1] ? number : undefined);
  return summary
    .split(/\n{2,}/)
    .filter((paragraph) => paragraph.trim())
    .map((paragraph) => splitAtCitations(paragraph, cite));
}

/** "EUROPE PMC · 2" for each source that has given something. */
export const sourceLabels = ({ sources = {} }: SynthesisResult) =>
  Object.entries(sources)
    .filter(([, { status, count = 0 }]) => status === "ok" && count > 0)
    .map(([key, { count }]) => `${key.replaceAll("_", " ").toUpperCase()} · ${count}`);

export const referenceAnchor = (number: number) => `srch-ref-${number}`;
