import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "../Button";
import { Sheet } from "./Sheet";

interface ConfirmDialogProps {
  title: ReactNode;
  text?: ReactNode;
  /** Names what will happen: "Delete document", not "OK". */
  confirmLabel: string;
  /** What is confirmed cannot be undone. */
  danger?: boolean;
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
  return (
    <Sheet
      role="alertdialog"
      title={title}
      maxWidth="md"
      onClose={busy ? () => {} : onCancel}
      actions={
        <>
          <Button variant="secondary" disabled={busy} onClick={onCancel}>
            {t("cancel")}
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
