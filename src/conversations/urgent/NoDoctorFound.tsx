/*
 * Tells the patient that the search found no doctor and offers three ways on. Booking and trying
 * again are left to the parent's handlers, while the call to 112 is a plain tel: link that needs
 * neither of them. No state is kept here.
 */
import { CalendarPlus, Phone, RotateCw, UserRoundX } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { ButtonLink } from "@/ui/ButtonLink";
import { Notice } from "@/ui/Notice";
import { Outcome } from "@/ui/Outcome";

interface NoDoctorFoundProps {
  /**
   * The notice about the refund appears only when this is true; missing and false look the same.
   */
  refunded?: boolean;
  /**
   * Already written out as text. It is used in the refund notice and nowhere else here.
   */
  price?: string;
  onBookAppointment: () => void;
  onTryAgain: () => void;
}

export function NoDoctorFound({ refunded, price, onBookAppointment, onTryAgain }: NoDoctorFoundProps) {
  const { t } = useI18n();
  return (
    <>
      <Outcome
        role="alert"
        icon={UserRoundX}
        tone="warning"
        title={t("urgent_unavailable")}
        text={t("urgent_unavailable_hint")}
      />
      {refunded && <Notice tone="success">{t("urgent_refunded", { price })}</Notice>}
      <div className="flex flex-col gap-3">
        <Button size="lg" icon={CalendarPlus} onClick={onBookAppointment}>
          {t("urgent_book")}
        </Button>
        <ButtonLink href="tel:112" variant="destructive" size="lg" icon={Phone}>
          {t("urgent_call_112")}
        </ButtonLink>
        <Button variant="ghost" icon={RotateCw} onClick={onTryAgain}>
          {t("urgent_try_again")}
        </Button>
      </div>
    </>
  );
}
