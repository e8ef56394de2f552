import { useState } from "react";
import { type BackendAccess, ownAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useCurrent } from "@/session/useCurrent";
import { useLeaveGuard } from "@/ui/layers/useLeaveGuard";
import { ChatApi } from "../chat/api";
import type { RecordedCall } from "../chat/records";

/**
 * The recordings of calls that have ended. Each is the only copy: it stays until it has arrived or is dropped, and
 * after a failure only a press sends it again. A running call has a question of its own.
 */
export function useUnsentRecordings(access: BackendAccess, isInCall: boolean) {
  const { t } = useI18n();
  const current = useCurrent(access);
  const [recordings, setRecordings] = useState<RecordedCall[]>([]);
  const drop = (recorded: RecordedCall) =>
    setRecordings((unsent) => unsent.filter((other) => other !== recorded));
  const sending = useAction(ownAccess(access), ChatApi.processCallRecording, {
    repeat: "parallel",
    failure: "mchat_err_rec_process",
    success: "mchat_rec_sent_report",
    onDone: (_answer, recorded) => drop(recorded),
  });

  const question = sending.busy
    ? { title: t("tx_leave_sending"), text: t("tx_leave_sending_text"), confirmLabel: t("exit") }
    : { title: t("tx_drop_title"), text: t("tx_drop_text"), confirmLabel: t("tx_drop") };
  useLeaveGuard(recordings.length > 0 && !isInCall, question);

  return {
    recordings,
    isSending: (recorded: RecordedCall) => sending.pending.some(([other]) => other === recorded),
    send: sending.run,
    drop,
    add(recorded: RecordedCall) {
      // A call that ends with its whole screen has ended with the session.
      if (current().aborted) return;
      setRecordings((unsent) => [...unsent, recorded]);
      void sending.run(recorded);
    },
  };
}
