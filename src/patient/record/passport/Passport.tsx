import { Download, Lightbulb, MessageCircle, Printer } from "lucide-react";
import { saveFile } from "@/core/files";
import type { BackendAccess } from "@/core/request";
import { shareByWhatsApp } from "@/core/sharing";
import { readableContact } from "@/health/emergencyContact";
import type { PatientProfile } from "@/health/patientProfile";
import { orUnspecified } from "@/health/profileValues";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Notice } from "@/ui/Notice";
import { HistoryPinSetup } from "../pin/HistoryPinSetup";
import { AddressRow } from "./AddressRow";
import type { EmergencyLinkState } from "./api";
import { EmergencyLinkControl } from "./EmergencyLinkControl";
import { isLinkOn, passportAddress } from "./emergencyLink";
import { emergencyMessage } from "./emergencyMessage";
import { drawLockScreenCard } from "./LockScreenCard";
import { MoreMedicalData } from "./MoreMedicalData";
import { PassportCode } from "./PassportCode";

export interface PassportProps {
  access: BackendAccess;
  /** It holds the link's state too: the owner copies each new one into it. */
  profile: PatientProfile;
  onLinkChange: (link: EmergencyLinkState) => void;
  /** Reads the profile again when nobody knows whether the link was changed. */
  recheck: () => void;
  onExportPDF: () => void;
  onClose: () => void;
}

/** The emergency code with all the ways to hand it on. */
export function Passport({ access, profile, onLinkChange, recheck, onExportPDF, onClose }: PassportProps) {
  const { t } = useI18n();
  const address = passportAddress(profile, window.location.origin);
  const on = isLinkOn(profile);
  const card = useAction(access, () => drawLockScreenCard(profile, t), {
    failure: "emergencypassportm_no_se_pudo_generar_el",
    deliver: (file) => saveFile(file, file.name),
  });

  return (
    <Card className="overflow-hidden">
      <div className="h-2 bg-danger" />
      <div className="flex flex-col gap-4 p-4 sm:p-6">
        <div className="flex flex-wrap items-center gap-x-3 gap-y-2 border-b pb-4">
          <div className="min-w-0 flex-1 basis-40 wrap-break-word">
            <p className="text-xs font-bold tracking-wide text-muted">
              {t("emergencypassportm_contacto_urgencias")}
            </p>
            <bdi className="font-bold">{readableContact(orUnspecified(profile.emergency_contact, t))}</bdi>
          </div>
          <Badge tone="success">{t("emergencypassportm_activo")}</Badge>
        </div>

        <section className="flex flex-col gap-4 text-center">
          <div>
            <h2 className="text-lg font-bold">{t("emergencypassportm_codigo_qr_de_emergencia_medico")}</h2>
            <p className="mt-1 text-sm text-muted">{t("emergencypassportm_al_escanear_este_codigo_se")}</p>
          </div>
          <HistoryPinSetup {...access} />
          <PassportCode profile={profile} address={address} />
          <AddressRow address={address} />
          <EmergencyLinkControl access={access} active={on} onChange={onLinkChange} recheck={recheck} />
        </section>

        <div className="flex flex-col gap-2 border-t pt-4">
          <Button
            variant="success"
            icon={MessageCircle}
            disabled={!address}
            onClick={() => shareByWhatsApp(emergencyMessage("passport", profile, address, t))}
          >
            {t("emergencypassportm_compartir_ficha_de_rescate_por")}
          </Button>
          <Button icon={Download} disabled={!on} loading={card.busy} onClick={() => card.run()}>
            {t(
              card.busy
                ? "emergencypassportm_generando_fondo_de_pantalla"
                : "emergencypassportm_descargar_tarjeta_para_pantalla_de",
            )}
          </Button>
        </div>
        <MoreMedicalData profile={profile} />
        <Notice icon={Lightbulb}>{t("emergencypassportm_pon_esta_imagen_como_fondo")}</Notice>
        <div className="grid gap-2 sm:grid-cols-2">
          <Button
            variant="secondary"
            icon={Printer}
            onClick={() => {
              onExportPDF();
              onClose();
            }}
          >
            {t("emergencypassportm_imprimir_ficha_pdf")}
          </Button>
          <Button variant="secondary" onClick={onClose}>
            {t("patient_close")}
          </Button>
        </div>
      </div>
    </Card>
  );
}
