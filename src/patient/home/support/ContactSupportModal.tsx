import { Headset, Mail, MessageCircle, MessagesSquare } from "lucide-react";
import { type ReactNode, useState } from "react";
import { HOSTS, SUPPORT_EMAIL, SUPPORT_PHONE } from "@/core/settings";
import { emergencyNumber } from "@/i18n/country";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconTile } from "@/ui/IconTile";
import { ListRow } from "@/ui/ListRow";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { Notice } from "@/ui/Notice";
import { SupportChat } from "../SupportChat";

interface ContactSupportModalProps {
  isOpen: boolean;
  onClose: () => void;
}

const messagingNumber = SUPPORT_PHONE.replace(/\D/g, "");

/** The ways to reach support. */
export function ContactSupportModal({ isOpen, onClose }: ContactSupportModalProps) {
  return isOpen && <OpenSheet onClose={onClose} />;
}

function OpenSheet({ onClose }: Pick<ContactSupportModalProps, "onClose">) {
  const { t, country } = useI18n();
  const [asking, setAsking] = useState(false);

  if (asking) return <SupportChat isOpen audience="patient" onClose={onClose} />;
  return (
    <FullScreenPage
      onClose={onClose}
      maxWidth="xl"
      icon={<Headset size={20} aria-hidden />}
      title={t("patient_contact_support")}
      bodyClassName="flex flex-col gap-5"
    >
      <p className="text-pretty text-muted">{t("support_intro")}</p>
      <Card className="divide-y divide-line overflow-hidden">
        <ListRow
          start={<IconTile icon={MessagesSquare} />}
          title={t("support_ai_open")}
          text={t("support_ai_open_sub")}
          onClick={() => setAsking(true)}
        />
        {messagingNumber && (
          <ContactLink href={`${HOSTS.messaging}/${messagingNumber}`} newWindow>
            <ListRow
              start={<IconTile icon={MessageCircle} tone="success" />}
              title={t("patienthome_whatsapp_24_7")}
              text={t("documentanalyzer_respuesta_inmediata")}
            />
          </ContactLink>
        )}
        <ContactLink href={`mailto:${SUPPORT_EMAIL}`}>
          <ListRow
            start={<IconTile icon={Mail} tone="teal" />}
            title={SUPPORT_EMAIL}
            text={t("patienthome_consultas_medicas_y_tecnicas")}
          />
        </ContactLink>
      </Card>
      <Notice tone="warning">{t("support_emergency_notice", { number: emergencyNumber(country) })}</Notice>
      <Button variant="secondary" size="lg" onClick={onClose}>
        {t("patient_close")}
      </Button>
    </FullScreenPage>
  );
}

interface ContactLinkProps {
  href: string;
  newWindow?: boolean;
  children: ReactNode;
}

const ContactLink = ({ href, newWindow, children }: ContactLinkProps) => (
  <a
    href={href}
    {...(newWindow && { target: "_blank", rel: "noopener noreferrer" })}
    className="block transition-colors hover:bg-sunken/60"
  >
    {children}
  </a>
);
