import { Mail, MessageCircle, Pencil } from "lucide-react";
import { openOutside, shareByWhatsApp } from "@/core/sharing";
import type { PatientProfile } from "@/health/patientProfile";
import { useI18n } from "@/i18n/useI18n";
import { Button, type ButtonSize } from "@/ui/Button";
import { shareAddress } from "../passport/emergencyLink";
import { emergencyMessage } from "../passport/emergencyMessage";

interface ProfileActionsProps {
  profile: PatientProfile;
  name: string;
  size: ButtonSize;
  onEdit: () => void;
}

/** Passes the emergency data on, or leads to changing them. */
export function ProfileActions({ profile, name, size, onEdit }: ProfileActionsProps) {
  const { t } = useI18n();
  const message = (wording: "history" | "mail") =>
    emergencyMessage(
      wording,
      { ...profile, full_name: name },
      shareAddress(profile, window.location.origin),
      t,
    );

  function shareByMail() {
    const subject = encodeURIComponent(
      t("medicalhistory_ficha_medica_de_emergencia_telau", { displayName: name }),
    );
    openOutside(`mailto:?subject=${subject}&body=${encodeURIComponent(message("mail"))}`);
  }

  return (
    <div className="grid gap-2 md:grid-cols-3">
      <Button
        variant="secondary"
        size={size}
        icon={MessageCircle}
        onClick={() => shareByWhatsApp(message("history"))}
      >
        {t("share_medical_file_whatsapp")}
      </Button>
      <Button variant="secondary" size={size} icon={Mail} onClick={shareByMail}>
        {t("medicalhistory_compartir_por_email")}
      </Button>
      <Button variant="secondary" size={size} icon={Pencil} onClick={onEdit}>
        {t("edit_information")}
      </Button>
    </div>
  );
}
