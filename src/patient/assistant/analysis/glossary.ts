import { type BackendAccess, requestJson } from "@/core/request";
import { type DocumentAnalysis, itemText } from "@/health/documents";
import { twoLetterLanguage } from "@/i18n/language";

/** A definition in plain language, with the page that it comes from. */
export interface GlossaryEntry {
  term?: string;
  text: string;
  url: string;
  title: string;
  source: string;
}

export type Definitions = Record<string, GlossaryEntry | undefined>;

/** Defines names of lab values or terms of a report; what is not known is left out. */
async function defineTerms(
  access: BackendAccess,
  terms: readonly string[],
  kind: "lab" | "term",
  language: string,
): Promise<Definitions> {
  const answer = await requestJson<{ items?: Definitions } | undefined>(access, "/api/glossary/define", {
    method: "POST",
    json: { terms, kind, language: twoLetterLanguage(language) || "es" },
  });
  return answer?.items ?? {};
}

const LONGEST_TERM = 80;
const SHORTEST_TERM = 3;
const MOST_LAB_TERMS = 40;
const MOST_TERMS = 12;

/** The name alone of a diagnosis that goes on with a remark. */
const glossaryTerm = (text: string) =>
  text
    .split(/[:(—–]/)[0]!
    .trim()
    .slice(0, LONGEST_TERM);

/** The names of lab values, and the diagnoses, that an analysis needs explained. */
export function termsOf({ biomarcadores, diagnosticos }: DocumentAnalysis) {
  const terms = (diagnosticos ?? []).map((item) => glossaryTerm(itemText(item)));
  return {
    lab: (biomarcadores ?? []).flatMap(({ parametro }) => parametro || []),
    diagnoses: [...new Set(terms.filter((term) => term.length >= SHORTEST_TERM))].slice(0, MOST_TERMS),
  };
}

/** What cannot be had is left out: the analysis stands without it. */
export async function loadDefinitions(
  access: BackendAccess,
  { lab, diagnoses }: ReturnType<typeof termsOf>,
  language: string,
) {
  const define = async (terms: string[], kind: "lab" | "term"): Promise<Definitions> =>
    terms.length > 0 ? defineTerms(access, terms, kind, language).catch(() => ({})) : {};
  const [values, terms] = await Promise.all([
    define(lab.slice(0, MOST_LAB_TERMS), "lab"),
    define(diagnoses, "term"),
  ]);
  return { values, terms };
}
