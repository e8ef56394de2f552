/*
 * Lays out the summary of all reports: its paragraphs first, then the documents behind it, then a
 * note. The paragraphs get their marks and the list its links from the same `cites`.
 */
import { itemsOf } from "@/health/documents";
import { ExternalLink } from "@/ui/text/ExternalLink";
import type { HealthSummary } from "./api";
import { Dotted } from "./Dotted";
import { InfoNote } from "./InfoNote";
import type { CiteTools } from "./summaryCiteTools";
import { useWording } from "./wording";

interface GeneralSummaryProps {
  summary: HealthSummary;
  /**
   * Has to be built from the same `summary`, or a number in the text and the entry below could
   * lead to different documents.
   */
  cites: CiteTools;
}

/** What all the reports say, with the documents that were read for it. */
export function GeneralSummary({ summary, cites }: GeneralSummaryProps) {
  const { say, dateOf } = useWording();
  // With no sources the whole block goes, heading included. In an entry only the missing parts go:
  // number 2 with a file and a date but no title reads as "[2]", the file, a dot and the date.
  const sources = itemsOf(summary.sources);
  return (
    <div className="flex flex-col gap-3">
      <h3 className="text-lg font-bold text-brand">{say("sh_general")}</h3>
      {itemsOf(summary.apartados).map(({ titulo, texto }, place) => (
        <div key={place} dir="auto">
          {titulo && <h4 className="font-bold">{titulo}</h4>}
          <p>{cites.withCites(texto)}</p>
        </div>
      ))}
      {sources.length > 0 && (
        <div className="border-t pt-3 text-sm">
          <h4 className="font-bold">{say("sh_general_sources")}</h4>
          <ul className="mt-2 space-y-2 text-muted">
            {sources.map(({ n, file, title, date }, place) => (
              <li key={place}>
                <ExternalLink href={cites.urlOf(Number(n))}>
                  [{n}] <Dotted parts={[file && `«${file}»`, title, dateOf(date)]} />
                </ExternalLink>
              </li>
            ))}
          </ul>
        </div>
      )}
      <InfoNote>{say("sh_general_note")}</InfoNote>
    </div>
  );
}
