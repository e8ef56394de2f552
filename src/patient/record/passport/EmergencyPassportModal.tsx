import type { ReactNode } from "react";
import type { PatientProfile } from "@/health/patientProfile";
import { useI18n } from "@/i18n/useI18n";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { Passport, type PassportProps } from "./Passport";

interface EmergencyPassportModalProps extends Omit<PassportProps, "profile"> {
  profile?: PatientProfile;
  /** Shows until there is a profile: a passport without one would state "no known allergies". */
  waiting: ReactNode;
}

/** Rendered while it is open. */
export function EmergencyPassportModal({ profile, waiting, ...passport }: EmergencyPassportModalProps) {
  const { t } = useI18n();
  return (
    <FullScreenPage
      onClose={passport.onClose}
      icon={<span aria-hidden>✚</span>}
      title={t("emergencypassportm_pasaporte_qr_chapa_militar")}
      subtitle={t("emergencypassportm_ficha_medica_tactica_de_emergencia")}
      maxWidth="lg"
    >
      {profile ? <Passport profile={profile} {...passport} /> : waiting}
    </FullScreenPage>
  );
}
