import { QrCode } from "lucide-react";
import type { PatientProfile } from "@/health/patientProfile";
import { useI18n } from "@/i18n/useI18n";
import { QrImage } from "@/ui/QrImage";
import { Spinner } from "@/ui/Spinner";
import { isLinkOn } from "./emergencyLink";

interface PassportCodeProps {
  profile: PatientProfile;
  address: string;
}

/** The emergency code, or why there is none. */
export function PassportCode({ profile, address }: PassportCodeProps) {
  const { t } = useI18n();
  if (address && profile.qr_code_base64) {
    return (
      <QrImage
        code={profile.qr_code_base64}
        alt={t("emergencypassportm_qr_code_emergencia")}
        className="mx-auto w-64"
      />
    );
  }

  const on = isLinkOn(profile);
  const waiting = address
    ? "emergencypassportm_generando_codigo_qr"
    : "emergencypassportm_cargando_identificador_seguro";
  return (
    <div className="mx-auto flex aspect-square w-64 max-w-full flex-col items-center justify-center gap-3 rounded-md bg-sunken p-4 text-sm font-semibold text-muted">
      {on && !address ? <Spinner size={40} /> : <QrCode size={64} aria-hidden />}
      {t(on ? waiting : "elc_qr_off")}
    </div>
  );
}
