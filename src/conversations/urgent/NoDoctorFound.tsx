import { CalendarPlus, Phone, RotateCw, UserRoundX } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { ButtonLink } from "@/ui/ButtonLink";
import { IconTile } from "@/ui/IconTile";
import { Notice } from "@/ui/Notice";

interface NoDoctorFoundProps {
  refunded?: boolean;
  price?: string;
  onBookAppointment: () => void;
  onTryAgain: () => void;
}

export function NoDoctorFound({ refunded, price, onBookAppointment, onTryAgain }: NoDoctorFoundProps) {
  const { t } = useI18n();
  return (
    <>
      <div role="alert" className="flex flex-col items-center text-center">
        <IconTile icon={UserRoundX} tone="warning" size="lg" className="mb-4" />
        <p className="text-lg font-bold text-balance">{t("urgent_unavailable")}</p>
        <p className="mt-1 text-sm text-balance text-muted">{t("urgent_unavailable_hint")}</p>
      </div>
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
