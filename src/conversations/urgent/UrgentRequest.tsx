/*
 * The form with which a patient asks for a doctor at once. The parent holds the reason and the
 * state of the request; typing goes up through onReason and comes back as the new value. The words
 * on the button depend first on mayStand and only then on the price.
 */
import { Siren, Video } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { FormError } from "@/ui/fields/FormError";
import { TextArea } from "@/ui/fields/TextArea";
import { Notice } from "@/ui/Notice";

/**
 * Longer text is cut, not refused: of 350 pasted characters the first 300 are kept.
 */
const LONGEST_REASON = 300;

interface UrgentRequestProps {
  reason: string;
  onReason: (reason: string) => void;
  /**
   * Missing when there is nothing to announce: the button then speaks of a request instead of a
   * payment, and the note below it is left out.
   */
  price?: string;
  sending: boolean;
  /**
   * Shows the general error above the button; the reason already typed stays in the field.
   */
  failed: boolean;
  /** Something may have been paid already: the button then asks for no money. */
  mayStand: boolean;
  /**
   * Kept apart from sending, so the button can be blocked without showing that it is loading.
   */
  disabled: boolean;
  onAsk: () => void;
}

export function UrgentRequest({
  reason,
  onReason,
  price,
  sending,
  failed,
  mayStand,
  disabled,
  onAsk,
}: UrgentRequestProps) {
  const { t } = useI18n();
  return (
    <>
      <p>{t("urgent_intro")}</p>
      <TextArea
        id="urgent-reason"
        label={t("urgent_reason_label")}
        placeholder={t("urgent_reason_placeholder")}
        value={reason}
        onChange={(text) => onReason(text.slice(0, LONGEST_REASON))}
      />
      <FormError text={failed ? t("urgent_error") : undefined} />
      <div className="flex flex-col gap-2">
        <Button size="lg" icon={Video} loading={sending} disabled={disabled} onClick={onAsk}>
          {t(mayStand ? "urgent_try_again" : price ? "urgent_pay_request" : "urgent_request", { price })}
        </Button>
        {price && <p className="text-center text-xs text-muted">{t("urgent_price_note", { price })}</p>}
      </div>
      <Notice tone="warning" icon={Siren}>
        {t("urgent_emergency_note")}
      </Notice>
    </>
  );
}
