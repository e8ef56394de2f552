import { useRef } from "react";
import { ConfirmDialog } from "./ConfirmDialog";
import { type AskedToLeave, closeQuestion } from "./leaveGuards";
import { leaveHistoryLayer } from "./useHistoryLayer";

export function LeaveDialog({ asked }: { asked: AskedToLeave }) {
  const confirmed = useRef(false);

  const close = () => closeQuestion(asked, confirmed.current);

  return (
    <ConfirmDialog
      title={asked.question.title}
      text={asked.question.text}
      confirmLabel={asked.question.confirmLabel}
      danger
      onCancel={close}
      onConfirm={() => {
        confirmed.current = true;
        // Out of the question's own history entry first: it would stay behind beneath the next screen's.
        if (!leaveHistoryLayer()) close();
      }}
    />
  );
}
