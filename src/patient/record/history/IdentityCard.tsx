import { Droplet, FileDown, QrCode } from "lucide-react";
import type { ReactNode } from "react";
import type { PatientProfile } from "@/health/patientProfile";
import { ageOf, NO_BLOOD_TYPE } from "@/health/profileValues";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { QrImage } from "@/ui/QrImage";
import { isLinkOn } from "../passport/emergencyLink";

interface IdentityCardProps {
  profile: PatientProfile;
  name: string;
  onOpenPassport: () => void;
  onPrint: () => void;
  /** The row that uploads a report. */
  children: ReactNode;
}

const chip = "flex items-center gap-1.5 rounded-md px-3 py-1.5 font-bold";

/** Who the patient is to a rescuer, with the code that says the rest. */
export function IdentityCard({ profile, name, onOpenPassport, onPrint, children }: IdentityCardProps) {
  const { t } = useI18n();
  const age = ageOf(profile);
  const on = isLinkOn(profile);

  return (
    <Card className="flex flex-col gap-5 p-4 sm:p-6 md:flex-row md:items-start">
      <div className="flex min-w-0 flex-1 flex-col gap-4">
        <div>
          <h2 className="flex flex-wrap items-center gap-2 text-sm font-bold text-muted">
            {t("medical_identity")}
            <Badge tone="danger">{t("medicalhistory_urgencias")}</Badge>
          </h2>
          <p className="mt-2 text-2xl font-extrabold tracking-tight wrap-break-word">
            <bdi>{name}</bdi>
          </p>
          <p className="text-sm text-muted">{t("scan_in_emergencies")}</p>
        </div>
        <div className="flex flex-wrap gap-2">
          <p className={`${chip} bg-danger-soft text-danger`}>
            <Droplet size={18} aria-hidden />
            <bdi>{profile.blood_type || NO_BLOOD_TYPE}</bdi>
          </p>
          <p className={`${chip} bg-sunken`}>
            <bdi>{age === undefined ? t("medicalhistory_anos_2") : t("medicalhistory_anos", { age })}</bdi>
          </p>
        </div>
        <div className="flex flex-wrap gap-2 max-sm:*:grow">
          <Button icon={QrCode} onClick={onOpenPassport}>
            {t("medicalhistory_chapa_militar_qr")}
          </Button>
          <Button variant="secondary" icon={FileDown} onClick={onPrint}>
            {t("export_passport_pdf")}
          </Button>
        </div>
        {children}
      </div>

      <button
        type="button"
        title={t("medicalhistory_tocar_para_ampliar")}
        onClick={onOpenPassport}
        className="flex shrink-0 flex-col items-center gap-2 rounded-lg bg-sunken p-4 text-xs font-bold text-muted transition-colors hover:bg-brand-soft"
      >
        {on && profile.qr_code_base64 ? (
          <QrImage code={profile.qr_code_base64} alt={t("medicalhistory_qr_code")} className="w-44" />
        ) : (
          <span className="flex size-44 flex-col items-center justify-center gap-2 rounded-md bg-surface p-2">
            <QrCode size={56} aria-hidden />
            {t(on ? "medicalhistory_qr_activo" : "elc_qr_off")}
          </span>
        )}
        {t("medicalhistory_tocar_para_ampliar_2")}
      </button>
    </Card>
  );
}
