import { Check, MessageCircle, Printer, Share2, Siren } from "lucide-react";
import { share, shareByWhatsApp } from "@/core/sharing";
import { NO_BLOOD_TYPE } from "@/health/profileValues";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { useCopy } from "@/ui/text/useCopy";
import type { PublicEmergencyRecord } from "../passport/api";
import { emergencyMessage } from "../passport/emergencyMessage";

/** Says what page this is and passes it on. It is kept low: the first screen belongs to the patient. */
export function EmergencyHeader({ record }: { record?: PublicEmergencyRecord }) {
  const { t } = useI18n();
  const address = window.location.href;
  const { copied, copyOrTell } = useCopy(2500);

  function passOn() {
    const title = t("emergencypassportv_ficha_medica_de_emergencia", {
      value: record?.full_name || t("default_patient_name"),
    });
    const text = t("emergencypassportv_datos_de_emergencia_y_grupo", {
      value: record?.blood_type || NO_BLOOD_TYPE,
      value2: record?.full_name || "paciente",
    });
    void share({ title, text, url: address }, () => copyOrTell(address));
  }

  const small = { variant: "secondary", size: "sm", className: "px-3!" } as const;
  return (
    <header className="flex flex-wrap items-center gap-x-4 gap-y-2">
      <div className="flex min-w-0 flex-[99_1_16rem] items-center gap-2.5">
        <Siren size={28} aria-hidden className="shrink-0 animate-pulse text-danger" />
        <div className="min-w-0">
          <p className="text-xs leading-tight font-extrabold tracking-wide text-danger">
            {t("emergencypassportv_protocolo_de_urgencia")}
          </p>
          <h1 className="text-sm leading-tight font-bold sm:text-lg">
            {t("emergencypassportv_telau_ai_emergency_response")}
          </h1>
        </div>
      </div>
      <div className="flex grow gap-1.5 *:grow print:hidden">
        <Button
          {...small}
          icon={Printer}
          title={t("emergencypassportv_imprimir_ficha_de_urgencias")}
          onClick={() => window.print()}
        >
          <span className="max-sm:sr-only">{t("emergencypassportv_imprimir")}</span>
        </Button>
        <Button
          {...small}
          icon={MessageCircle}
          title={t("documentanalyzer_compartir_por_whatsapp")}
          onClick={() => shareByWhatsApp(emergencyMessage("publicPage", record, address, t))}
        >
          {t("doctordirectorymod_whatsapp")}
        </Button>
        <Button
          {...small}
          icon={copied ? Check : Share2}
          title={t("emergencypassportv_copiar_enlace")}
          onClick={passOn}
        >
          {t(copied ? "emergencypassportv_copiado" : "emergencypassportv_enlace")}
        </Button>
      </div>
    </header>
  );
}
