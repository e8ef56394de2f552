import type { BackendAccess } from "@/core/request";
import { useAction } from "@/session/useAction";
import type { CallTranscription } from "../callTranscriptions";
import { approveReport, saveReport, uploadReportWord } from "./api";

export type OnChanged = (id: CallTranscription["id"], changes: Partial<CallTranscription>) => void;

interface ReportChangesHost {
  changed: OnChanged;
  rewritten: () => void;
  /** Reads the list again, after a change whose answer was lost. */
  recheck: () => void;
}

/** The three ways in which a doctor changes a report. The list hears of each, also when the card has closed. */
export function useReportChanges(access: BackendAccess, on: ReportChangesHost) {
  const save = useAction(access, saveReport, {
    failure: { otherwise: "creport_error", detail: "ignored" },
    success: "creport_saved",
    onDone: on.rewritten,
    deliver: (changes, id) => on.changed(id, changes),
    recheck: on.recheck,
  });
  const upload = useAction(access, uploadReportWord, {
    failure: "creport_error",
    success: "creport_word_uploaded",
    onDone: on.rewritten,
    deliver: (changes, id) => on.changed(id, changes),
    recheck: on.recheck,
  });
  const approve = useAction(access, approveReport, {
    failure: "creport_error",
    success: "creport_approved_done",
    deliver: (changes, id) => on.changed(id, changes),
    recheck: on.recheck,
  });
  return { save, upload, approve };
}
