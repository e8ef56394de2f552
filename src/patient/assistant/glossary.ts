import { type BackendAccess, requestJson } from "@/core/request";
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
export async function defineTerms(
  access: BackendAccess & { signal?: AbortSignal },
  terms: readonly string[],
  kind: "lab" | "term",
  language: string,
): Promise<Definitions> {
  const answer = await requestJson<{ items?: Definitions } | undefined>(access, "/api/glossary/define", {
    method: "POST",
    json: { terms, kind, language: twoLetterLanguage(language) || "es" },
    signal: access.signal,
  });
  return answer?.items ?? {};
}
