/*
 * Draws one document as a card that its parent opens and closes: the card keeps no state and
 * passes each click on through `onOpen`. What the helpers find in the document decides the layout.
 * With lab values the toggle stands above what it opens; without them it stands below the summary.
 */
import type { PatientDocument } from "@/health/documents";
import { Markdown } from "@/ui/text/Markdown";
import { LabValues } from "./LabValues";
import { documentSource, labValues, reportExcerpt, saysMoreThanExcerpt, summaryText } from "./reports";
import { SourceNote } from "./SourceNote";
import { Toggle } from "./Toggle";
import { useWording } from "./wording";

interface DocumentEntryProps {
  document: PatientDocument;
  open: boolean;
  onOpen: (open: boolean) => void;
}

/** A report or a lab analysis: its first words, and on request all that was read in it. */
export function DocumentEntry({ document, open, onOpen }: DocumentEntryProps) {
  const { say, dateOf } = useWording();
  const source = documentSource(document);
  const summary = summaryText(document);
  const values = labValues(document);
  // A single value is enough to make the document an analysis. This also keeps the two toggles
  // apart: an analysis gets the one for results, a report at most the one for its summary.
  const isReport = values.length === 0;
  // When false, the full text stays out even while the card is open, and a report gets no toggle.
  const more = saysMoreThanExcerpt(summary);

  return (
    <li className="flex flex-col gap-3 rounded-lg border p-4">
      <div>
        <p className="text-sm font-semibold text-muted">{dateOf(source.date)}</p>
        <h3 className="text-lg font-bold">
          <bdi>{source.name || say("sh_report")}</bdi>
        </h3>
        {document.medico && <p className="text-sm text-muted">{document.medico}</p>}
        {summary && (
          <p dir="auto" className="mt-2">
            {reportExcerpt(summary)}
          </p>
        )}
      </div>
      {!isReport && <Toggle open={open} label={say("sh_see_results")} onChange={onOpen} />}
      {open && more && (
        <div className="rounded-md bg-sunken p-3">
          {isReport && <strong>{say("sh_from_report")}: </strong>}
          <Markdown text={summary} />
        </div>
      )}
      {open && !isReport && <LabValues values={values} />}
      {isReport && more && <Toggle open={open} label={say("sh_read_summary")} onChange={onOpen} />}
      <SourceNote source={source} />
    </li>
  );
}
