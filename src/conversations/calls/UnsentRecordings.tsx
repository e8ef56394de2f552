import { RotateCw, Trash2 } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { ConfirmDialog } from "@/ui/layers/ConfirmDialog";
import { Notice } from "@/ui/Notice";
import { Spinner } from "@/ui/Spinner";
import type { RecordedCall } from "../chat/records";
import type { useUnsentRecordings } from "./useUnsentRecordings";

/** Stands below the conversations, where its coming and going moves none of them. */
export function UnsentRecordings(props: ReturnType<typeof useUnsentRecordings>) {
  const { recordings, isSending, send, drop } = props;
  const { t } = useI18n();
  const [toDrop, setToDrop] = useState<RecordedCall>();

  if (recordings.length === 0) return null;
  return (
    <div
      data-keep-clear
      className="flex max-h-1/2 shrink-0 flex-col gap-2 overflow-y-auto border-t border-line bg-surface p-2"
    >
      {recordings.map((recorded, place) =>
        isSending(recorded) ? (
          <p key={place} role="status" className="flex items-center gap-2 px-2 text-sm">
            <Spinner className="text-brand" />
            <span className="min-w-0 wrap-anywhere">
              <strong>{recorded.name}:</strong> {t("tx_status_sending")}
            </span>
          </p>
        ) : (
          <Notice
            key={place}
            tone="warning"
            title={recorded.name}
            action={
              <>
                <Button size="sm" icon={RotateCw} onClick={() => send(recorded)}>
                  {t("retry")}
                </Button>
                <Button size="sm" variant="danger" icon={Trash2} onClick={() => setToDrop(recorded)}>
                  {t("tx_drop")}
                </Button>
              </>
            }
          >
            {t("mchat_err_rec_process")} {t("tx_drop_text")}
          </Notice>
        ),
      )}
      {toDrop && (
        <ConfirmDialog
          danger
          title={t("tx_drop_title")}
          text={t("tx_drop_text")}
          confirmLabel={t("tx_drop")}
          onConfirm={() => {
            setToDrop(undefined);
            drop(toDrop);
          }}
          onCancel={() => setToDrop(undefined)}
        />
      )}
    </div>
  );
}
