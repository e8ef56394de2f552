/*
 * Turns the articles that evidenceOn gives for a query into two shapes: a list of literature
 * results and a written synthesis with numbered references. Both start from the same abstract, to
 * which the literature list adds a methods passage for trials. The synthesis also counts the
 * articles per library, going by study type. Without evidence, the first gives an empty list and
 * the second undefined.
 */
import type { LiteratureResult } from "@/doctor/clinical/literature/api";
import type { SynthesisResult } from "@/doctor/clinical/synthesis/api";
import type { ConsensusArticle } from "@/patient/assistant/evidence/consensus";
import { evidenceOn } from "../../patient/assistant/evidence";

// The studies are those that the evidence meter makes up; here each is given a library by its type.

function sourceOf({ study_type }: ConsensusArticle) {
  if (study_type === "rct") return "clinical_trials";
  return study_type === "cohort" ? "europe_pmc" : "pubmed";
}

/**
 * A sample size that is missing or 0 drops the sentence about participants and leaves the finding
 * alone.
 */
const abstractOf = ({ sample_size, summary_finding = "" }: ConsensusArticle) =>
  sample_size
    ? `Estudio con ${sample_size.toLocaleString("es")} participantes. ${summary_finding}`
    : summary_finding;

const TRIAL_METHODS =
  "Los participantes se asignaron al azar a la intervención o a la atención habitual. Quienes midieron los resultados desconocían el grupo de cada persona, y el análisis se hizo por intención de tratar.";

export function literatureOn(query: string): LiteratureResult[] {
  return (evidenceOn(query)?.articles ?? []).map((article) => {
    const isTrial = sourceOf(article) === "clinical_trials";
    // Systematic reviews are told apart here because sourceOf counts them under pubmed.
    const library = article.study_type === "systematic_review" ? "cochrane" : "pubmed";
    return {
      source_type: isTrial ? "clinical_trials" : library,
      title: article.title,
      abstract: isTrial ? `${abstractOf(article)} ${TRIAL_METHODS}` : abstractOf(article),
      authors: article.authors.split(", "),
      publication_date: String(article.year),
      url: article.url,
    };
  });
}

export function synthesisOn(query: string): Required<SynthesisResult> | undefined {
  const evidence = evidenceOn(query);
  if (!evidence) return undefined;
  const { summary, articles } = evidence;
  // sourceOf has no case for openfda, so that library reports a count of 0.
  const found = (source: string) => ({
    status: "ok",
    count: articles.filter((article) => sourceOf(article) === source).length,
  });
  // Markers count from 1 in article order, so [2] points at the second entry of references, which
  // is mapped from the same array.
  const findings = articles.map(({ summary_finding }, place) => `• ${summary_finding} [${place + 1}]`);
  return {
    summary: `${summary}\n\n${findings.join("\n")}`,
    references: articles.map((article) => ({
      title: article.title,
      source: article.journal,
      year: article.year,
      verified: true,
      abstract: abstractOf(article),
      _final_url: article.url,
    })),
    sources: Object.fromEntries(
      ["pubmed", "clinical_trials", "europe_pmc", "openfda"].map((key) => [key, found(key)]),
    ),
  };
}
