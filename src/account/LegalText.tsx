import { PUBLIC_ACCESS } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useLoad } from "@/session/useLoad";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { LEGAL_TITLES, type LegalDocumentName, type LegalDocuments, legalLanguage } from "./legalDocuments";

/** The long texts are fetched when one of them is opened. */
async function loadDocuments(_access: unknown, language: "es" | "en"): Promise<LegalDocuments> {
  return language === "es" ? (await import("./legal/es")).es : (await import("./legal/en")).en;
}

/** A legal document, to read. */
export function LegalText({ doc }: { doc: LegalDocumentName }) {
  const language = legalLanguage(useI18n().language);
  const documents = useLoad(PUBLIC_ACCESS, loadDocuments, language);

  if (documents.status === "loading") return <LoadingState rows={4} />;
  if (documents.status === "failed") return <LoadFailed onRetry={documents.reload} />;

  return (
    <article lang={language} dir="ltr">
      <h1 className="text-2xl font-bold tracking-tight text-balance">{LEGAL_TITLES[language][doc]}</h1>
      <p className="mt-1 text-xs text-muted">{documents.data.updated}</p>
      {documents.data[doc].map(([heading, text], position) => (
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
