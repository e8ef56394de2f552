import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "../Button";
import { Sheet } from "./Sheet";
import { useClosedByAnswer } from "./useClosedByAnswer";

interface ConfirmDialogProps {
  title: ReactNode;
  text?: ReactNode;
  /** Names what will happen: "Delete document", not "OK". */
  confirmLabel: string;
  /** What is confirmed cannot be undone. */
  danger?: boolean;
  /** What was confirmed here is under way. The question closes with its end, and may be closed before. */
  busy?: boolean;
  onConfirm: () => void;
  onCancel: () => void;
}

/** Asks before something that cannot simply be taken back. Rendered while it is open. */
export function ConfirmDialog({
  title,
  text,
  confirmLabel,
  danger = false,
  busy = false,
  onConfirm,
  onCancel,
}: ConfirmDialogProps) {
  const { t } = useI18n();
  useClosedByAnswer(busy, onCancel);
  return (
    <Sheet
      role="alertdialog"
      title={title}
      maxWidth="md"
      onClose={onCancel}
      actions={
        <>
          <Button variant="secondary" onClick={onCancel}>
            {/* It calls nothing off any more. */}
            {t(busy ? "close" : "cancel")}
          </Button>
          <Button variant={danger ? "destructive" : "primary"} loading={busy} onClick={onConfirm}>
            {confirmLabel}
          </Button>
        </>
      }
    >
      {text && <p className="text-sm text-muted">{text}</p>}
    </Sheet>
  );
}
