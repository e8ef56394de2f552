import type { RecordId } from "@/core/ids";
import type { Hue } from "@/ui/display/hue";
import { splitAtCitations } from "@/ui/text/citations";

/** A question as it was asked; asking it again makes another one, with the next number. */
export interface Question {
  text: string;
  /** 0 before anything was asked. */
  number: number;
}

/** What a study answers, from the most to the least favourable. */
export const ANSWERS = ["yes", "possibly", "mixed", "no"] as const;
export type Answer = (typeof ANSWERS)[number];
export type EvidenceLevel = "high" | "moderate" | "low";

export interface ConsensusArticle {
  source_id: RecordId;
  title: string;
  authors: string;
  journal: string;
  year?: number;
  url: string;
  answer?: Answer;
  /** Opinions and narrative reviews are listed, but say nothing in the meter. */
  counted?: boolean;
  study_type?: string;
  evidence_level?: EvidenceLevel;
  sample_size?: number;
  citations?: number;
  highly_cited?: boolean;
  summary_finding?: string;
}

/** What the published studies say on a question. */
export interface ConsensusResult {
  /** "no_ai": studies were found, but nobody could summarise them. */
  status?: "ok" | "no_ai" | "no_results";
  question_type?: "yes_no" | "open";
  meter?: Partial<Record<Answer, number>>;
  meter_pct?: Partial<Record<Answer, number>>;
  consensus_badge?: string;
  evidence_strength?: EvidenceLevel;
  /** With marks such as "[2]" for the second of `articles`. */
  synthesis_summary?: string;
  clinical_implication?: string;
  candidates_reviewed?: number;
  total_articles_analyzed?: number;
  search_terms?: string;
  articles?: ConsensusArticle[];
}

export const countOf = ({ meter }: ConsensusResult, answer: Answer) => meter?.[answer] ?? 0;

export const meterTotal = (result: ConsensusResult) =>
  ANSWERS.reduce((total, answer) => total + countOf(result, answer), 0);

/** An open question, or one that no study answers, has no verdict: only the summary and the studies. */
export const showMeter = (result: ConsensusResult) =>
  result.status === "ok" && result.question_type === "yes_no" && meterTotal(result) > 0;

export const favourableCount = (result: ConsensusResult) =>
  countOf(result, "yes") + countOf(result, "possibly");

const badges = ["green", "amber", "red", "gray"] as const;
export type ConsensusBadge = (typeof badges)[number];

/** An unknown badge claims nothing: it counts as "too few studies". */
export const badgeOf = ({ consensus_badge }: ConsensusResult): ConsensusBadge =>
  badges.find((badge) => badge === consensus_badge) ?? "gray";

export const answerHues: Record<Answer, Hue> = {
  yes: "emerald",
  possibly: "lime",
  mixed: "amber",
  no: "rose",
};

export const isAnswer = (answer: unknown): answer is Answer => ANSWERS.includes(answer as Answer);

/** How far a study's mark is filled: whoever cannot tell the colours apart reads the answer from it. */
export const answerFill: Record<Answer, number> = { yes: 1, possibly: 0.64, mixed: 0.32, no: 0 };

export const levelHue = (level: string | undefined): Hue =>
  level === "high" ? "emerald" : level === "moderate" ? "amber" : "slate";

type SummaryPiece = string | { number: number; article: ConsensusArticle };

/** Cuts the synthesis at its citation marks. A number that no article has stays text. */
export function summaryPieces(text: string, articles: readonly ConsensusArticle[]): SummaryPiece[] {
  return splitAtCitations(text, (number) => {
    const article = articles[number - 1];
    return article && { number, article };
  });
}

export interface ClinicalTrial {
  nct: string;
  title: string;
  what?: string;
  phase?: string;
  cities?: string[];
  url: string;
  /** Year, month and day of the registry's last change. */
  updated?: string;
}

export interface ClinicalTrialList {
  trials: ClinicalTrial[];
  /** Absent when every centre is abroad. */
  country?: string;
}

interface NewsPoint {
  text: string;
  url: string;
  source: string;
}

export interface ConsensusMoreAnswer {
  news?: { points?: NewsPoint[] };
  trials?: Partial<ClinicalTrialList>;
}

export interface ConsensusTopics {
  conditions: string[];
  medications: string[];
}

export const trialDate = (updated: string) => updated.split("-").reverse().join("/");

/** The phases of a trial as numbers: "PHASE2", or "PHASE2/PHASE3" for one that spans two. */
export const trialPhases = (phase: string | undefined) => phase?.match(/[1-4]/g) ?? [];
