import { useI18n } from "@/i18n/useI18n";
import { LEGAL_TITLES, type LegalDocumentName, legalLanguage } from "../legalDocuments";
import { en } from "./en";
import { es } from "./es";

/** They come with the application: what somebody is asked to accept can always be read. */
const documents = { es, en };

/** A legal document, to read. */
export function LegalText({ doc }: { doc: LegalDocumentName }) {
  const language = legalLanguage(useI18n().language);
  const { updated, [doc]: sections } = documents[language];
  return (
    <article lang={language} dir="ltr" className="text-start">
      <h1 className="text-2xl font-bold tracking-tight text-balance">{LEGAL_TITLES[language][doc]}</h1>
      <p className="mt-1 text-xs text-muted">{updated}</p>
      {sections.map(([heading, text], position) => (
        <section key={heading}>
          <h2 className="mt-7 mb-2 font-bold">
            {position + 1}. {heading}
          </h2>
          <p className="text-sm leading-relaxed text-pretty">{text}</p>
        </section>
      ))}
    </article>
  );
}
