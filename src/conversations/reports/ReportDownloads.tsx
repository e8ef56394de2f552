import { Download } from "lucide-react";
import type { BackendAccess } from "@/core/request";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { Button } from "@/ui/Button";
import { type CallTranscription, isProcessing } from "../callTranscriptions";
import { downloadReportFile, type ReportFileKind } from "./api";

interface Offer {
  kind: ReportFileKind;
  label: TextKey;
  hint?: TextKey;
  /** The file exists when the record has one of these. */
  from: ("summary_text" | "transcript_text")[];
}

const OFFERS: Offer[] = [
  { kind: "clinical-report", label: "creport_pdf_report", from: ["summary_text"] },
  { kind: "word", label: "creport_word", hint: "creport_word_hint", from: ["summary_text"] },
  { kind: "transcript", label: "creport_pdf_transcript", from: ["transcript_text"] },
  {
    kind: "report",
    label: "creport_txt",
    hint: "creport_txt_hint",
    from: ["summary_text", "transcript_text"],
  },
];

export function ReportDownloads({ record, ...access }: BackendAccess & { record: CallTranscription }) {
  const { t } = useI18n();
  const download = useAction(access, downloadReportFile, {
    failure: { otherwise: "creport_error", detail: "ignored" },
  });
  const offers = OFFERS.filter(({ from }) => from.some((field) => record[field]));

  if (isProcessing(record) || offers.length === 0) return null;
  return (
    <div className="flex basis-full flex-wrap gap-2">
      {offers.map(({ kind, label, hint }) => (
        <Button
          key={kind}
          variant="secondary"
          size="sm"
          icon={Download}
          title={hint && t(hint)}
          disabled={download.busy}
          loading={download.pending.some(([, running]) => running === kind)}
          onClick={() => download.run(record.id, kind)}
          className="max-sm:grow"
        >
          {t(label)}
        </Button>
      ))}
    </div>
  );
}
