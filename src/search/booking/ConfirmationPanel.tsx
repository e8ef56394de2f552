import type { ReactNode } from "react";
import { capFirst } from "@/i18n/capFirst";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { bringIntoView } from "@/ui/display/bringIntoView";
import { FormError } from "@/ui/fields/FormError";
import { TextArea } from "@/ui/fields/TextArea";
import { longDateIn, timeIn } from "./times";

interface ConfirmationPanelProps {
  start: string;
  zone: string;
  forWhom: ReactNode;
  reason: string;
  onReason: (reason: string) => void;
  fees: ReactNode;
  error?: string;
  busy: boolean;
  onConfirm: () => void;
  onChange: () => void;
}

/** The chosen time once more, before it is booked. */
export function ConfirmationPanel({
  start,
  zone,
  forWhom,
  reason,
  onReason,
  fees,
  error,
  busy,
  onConfirm,
  onChange,
}: ConfirmationPanelProps) {
  const { t, locale } = useI18n();
  return (
    <Card
      ref={bringIntoView}
      className="flex animate-arrive scroll-my-24 flex-col gap-4 p-5 ring-2 ring-brand/25"
    >
      <h2 className="text-lg font-bold">
        {capFirst(longDateIn(start, locale, zone))} · {timeIn(start, locale, zone)}
      </h2>
      {forWhom}
      <TextArea
        label={t("book_reason_placeholder")}
        labelHidden
        placeholder={t("book_reason_placeholder")}
        value={reason}
        onChange={onReason}
      />
      {fees}
      <FormError text={error} />
      <div className="flex flex-col gap-2 sm:flex-row">
        <Button size="lg" loading={busy} onClick={onConfirm} className="grow">
          {t(busy ? "book_confirming" : "book_confirm")}
        </Button>
        <Button variant="ghost" disabled={busy} onClick={onChange}>
          {t("book_change_slot")}
        </Button>
      </div>
    </Card>
  );
}
