/*
 * Decides whether the summary or the list of reports comes first. Until there is a summary the
 * list stands open, with a spinner above it while one is being made. Once it has arrived, the list
 * moves behind a toggle. The state of the open document passes through to `DocumentList`
 * untouched.
 */
import { useState } from "react";
import type { PatientDocument } from "@/health/documents";
import { Spinner } from "@/ui/Spinner";
import type { HealthSummary } from "./api";
import { DocumentList, type OpenDocument } from "./DocumentList";
import { GeneralSummary } from "./GeneralSummary";
import type { CiteTools } from "./summaryCiteTools";
import { Toggle } from "./Toggle";
import type { OverviewList } from "./useOverview";
import { useWording } from "./wording";

interface ReportsProps extends OpenDocument {
  reports: OverviewList<PatientDocument>;
  summary?: HealthSummary;
  summarising: boolean;
  cites: CiteTools;
}

/** The summary of all reports with each of them behind it; without a summary, the reports themselves. */
export function Reports({ reports, summary, summarising, cites, ...opened }: ReportsProps) {
  const { say } = useWording();
  // Matters only next to a summary; without one the list shows whatever this says.
  const [each, setEach] = useState(false);
  // Also 0 while the reports are loading or have failed. Next to a summary there is then neither
  // toggle nor list; without one `DocumentList` shows that state.
  const count = reports.items?.length ?? 0;

  return (
    <>
      {summarising && (
        <p role="status" className="flex items-center gap-2.5 text-muted">
          <Spinner />
          {say("sh_general_loading")}
        </p>
      )}
      {summary && <GeneralSummary summary={summary} cites={cites} />}
      {summary && count > 0 && (
        <Toggle open={each} label={say("sh_each_report", { n: count })} onChange={setEach} />
      )}
      {(!summary || (each && count > 0)) && <DocumentList list={reports} empty="sh_docs_empty" {...opened} />}
    </>
  );
}
