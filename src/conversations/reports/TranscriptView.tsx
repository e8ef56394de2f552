/*
 * Shows the transcript of a record in a box that scrolls once it is too high, or one line telling
 * why there is none.
 */
import { useI18n } from "@/i18n/useI18n";
import { tabStopWhenScrolling } from "@/ui/display/tabStop";
import { type CallTranscription, isProcessing } from "../callTranscriptions";

export function TranscriptView({ record }: { record: CallTranscription }) {
  const { t } = useI18n();
  // An empty transcript is treated like a missing one. The error message is shown as the record
  // holds it, untranslated, and only when the record is no longer processing.
  if (!record.transcript_text) {
    const reason = record.error_message || t("creport_no_transcript");
    return (
      <p className="text-sm text-muted">
        {isProcessing(record) ? t("creport_transcript_processing") : reason}
      </p>
    );
  }
  return (
    <p
      dir="auto"
      ref={tabStopWhenScrolling}
      className="max-h-56 overflow-y-auto rounded-lg bg-sunken p-4 text-sm leading-relaxed wrap-anywhere whitespace-pre-wrap"
    >
      {record.transcript_text}
    </p>
  );
}
