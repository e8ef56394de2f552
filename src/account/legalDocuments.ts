import { OPERATOR } from "@/core/settings";

export type LegalDocumentName = "terms" | "privacy" | "legal" | "cookies";

/** Heading and text of a section. */
type LegalSection = readonly [heading: string, text: string];

export interface LegalDocuments extends Record<LegalDocumentName, readonly LegalSection[]> {
  /** Says when the texts were last revised. */
  updated: string;
}

/** Year and month of the last revision. Both languages are revised together. */
const LEGAL_UPDATED = "2026-10";

/** The month of the last revision in words. */
export function revisionMonth(locale: "es" | "en"): string {
  const date = new Date(`${LEGAL_UPDATED}-01T00:00:00Z`);
  return date.toLocaleDateString(locale, { month: "long", year: "numeric", timeZone: "UTC" });
}

/** Where people write about anything that the documents say. */
export const LEGAL_CONTACT_EMAIL = OPERATOR.email;

/** Without a translation the English texts show. */
export const legalLanguage = (language: string) => (language === "es" ? "es" : "en");

export const LEGAL_TITLES: Record<"es" | "en", Record<LegalDocumentName, string>> = {
  es: {
    terms: "Términos de uso",
    privacy: "Política de privacidad y de datos de salud",
    legal: "Aviso legal",
    cookies: "Política de cookies",
  },
  en: {
    terms: "Terms of use",
    privacy: "Privacy and health data policy",
    legal: "Legal notice",
    cookies: "Cookie policy",
  },
};
