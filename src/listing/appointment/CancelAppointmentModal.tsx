import { CalendarX } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Checkbox } from "@/ui/fields/Checkbox";
import { FormButtons } from "@/ui/fields/FormButtons";
import { TextArea } from "@/ui/fields/TextArea";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { useClosedByAnswer } from "@/ui/layers/useClosedByAnswer";

interface CancelAppointmentModalProps {
  isOpen: boolean;
  onClose: () => void;
  onConfirm: (reason: string | null) => void;
  /** A doctor has no policy to accept. */
  isDoctor?: boolean;
  /** This appointment is being cancelled. The page closes with the answer, and may be closed before. */
  submitting?: boolean;
  hideReason?: boolean;
  /** Which appointment it is, below the title. */
  subtitle?: string;
  zIndex?: number;
}

/** Asks before an appointment is cancelled. Each opening starts with an empty form. */
export function CancelAppointmentModal({ isOpen, ...page }: CancelAppointmentModalProps) {
  return isOpen ? <CancelPage {...page} /> : null;
}

function CancelPage({
  onClose,
  onConfirm,
  isDoctor = false,
  submitting = false,
  hideReason = false,
  ...page
}: Omit<CancelAppointmentModalProps, "isOpen">) {
  const { t } = useI18n();
  const [reason, setReason] = useState("");
  const [accepted, setAccepted] = useState(false);
  useClosedByAnswer(submitting, onClose);

  return (
    <FullScreenPage
      {...page}
      title={t("appts_cancel_modal_title")}
      icon={<CalendarX size={20} aria-hidden />}
      maxWidth="xl"
      onClose={onClose}
    >
      <Card className="flex flex-col gap-4 p-5 sm:p-7">
        {!hideReason && (
          <TextArea
            label={t("appts_cancel_modal_reason_label")}
            placeholder={t("appts_cancel_modal_reason_placeholder")}
            value={reason}
            onChange={setReason}
          />
        )}
        {!isDoctor && (
          <Checkbox label={t("appts_cancel_modal_refund_notice")} checked={accepted} onChange={setAccepted} />
        )}
        <FormButtons onCancel={onClose} cancelLabel={t("appts_cancel_modal_back")}>
          <Button
            variant="destructive"
            loading={submitting}
            disabled={!isDoctor && !accepted}
            onClick={() => onConfirm((!hideReason && reason.trim()) || null)}
          >
            {t("appts_cancel_modal_confirm")}
          </Button>
        </FormButtons>
      </Card>
    </FullScreenPage>
  );
}
