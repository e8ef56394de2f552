/*
 * Offers the WhatsApp and appointment buttons as a fragment, so both become direct children of the
 * parent's layout; the caller's callbacks decide what a press does.
 */
import { CalendarPlus, MessageCircle } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";

export interface ContactButtonsProps {
  onWhatsApp: () => void;
  onRequest: () => void;
}

export function ContactButtons({ onWhatsApp, onRequest }: ContactButtonsProps) {
  const { t } = useI18n();
  return (
    <>
      <Button variant="secondary" icon={MessageCircle} onClick={onWhatsApp}>
        {t("doctordirectorymod_whatsapp")}
      </Button>
      <Button icon={CalendarPlus} onClick={onRequest}>
        {t("doctordirectorymod_solicitar_cita")}
      </Button>
    </>
  );
}
