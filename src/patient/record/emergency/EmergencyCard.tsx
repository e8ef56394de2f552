import { HeartPulse, Phone, Pill, Shield, ShieldCheck, TriangleAlert, Zap } from "lucide-react";
import { formatDocDate } from "@/core/dates";
import { splitItems } from "@/health/freeText";
import { medicationNamesOf } from "@/health/profileValues";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { Chips } from "../history/Chips";
import type { PublicEmergencyRecord } from "../passport/api";
import { EmergencyContacts } from "./EmergencyContacts";
import { EmergencyIdentity } from "./EmergencyIdentity";
import { EmergencySection } from "./EmergencySection";
import { EmergencySourceLine } from "./EmergencySourceLine";
import { unlessNone } from "./emergencyRecord";

/** What matters in the first minutes, the most urgent first. */
export function EmergencyCard({ record }: { record: PublicEmergencyRecord }) {
  const { t, locale } = useI18n();
  const allergies = unlessNone(record.allergies);
  const conditions = unlessNone(record.chronic_conditions);
  const allergyChips = splitItems(allergies, { at: "commas" });
  const conditionChips = splitItems(conditions, { at: "commas" });
  const medications = medicationNamesOf(record, ["ninguna", "no registrada"]);

  const none = (key: TextKey) => <p className="text-sm text-muted">{t(key)}</p>;

  return (
    <Card className="overflow-hidden [print-color-adjust:exact]">
      <EmergencyIdentity record={record} />
      {record.medical_notes && (
        <section className="bg-danger px-4 py-3 text-white sm:px-6 sm:py-4">
          <h3 className="flex gap-2 text-xs leading-tight font-extrabold">
            <Zap size={16} aria-hidden className="shrink-0 animate-pulse" />
            {t("emergencypassportv_alerta_medica_critica_condicion_vita")}
          </h3>
          <p dir="auto" className="mt-1 leading-snug font-bold wrap-break-word whitespace-pre-line">
            {record.medical_notes}
          </p>
        </section>
      )}

      <EmergencySection
        alarming
        icon={TriangleAlert}
        title={t("emergencypassportv_alergias_severas_reacciones_adversas")}
      >
        {allergyChips.length > 0 ? (
          <Chips items={allergyChips} tone="danger" mark="⚠️ " />
        ) : (
          <Chips items={[t("emergencypassportv_sin_alergias_conocidas_reportadas")]} tone="success" />
        )}
        <EmergencySourceLine items={splitItems(allergies)} citations={record.citations} />
      </EmergencySection>
      <EmergencySection icon={HeartPulse} title={t("emergencypassportv_condiciones_cronicas_patologias")}>
        {conditionChips.length > 0 ? (
          <Chips items={conditionChips} tone="warning" />
        ) : (
          none("emergencypassportv_no_se_registran_patologias_cronicas")
        )}
        <EmergencySourceLine items={splitItems(conditions)} citations={record.citations} />
      </EmergencySection>
      <EmergencySection icon={Pill} title={t("current_medication")}>
        {medications.length > 0 ? (
          <Chips items={medications} tone="brand" />
        ) : (
          none("emergencypassportv_no_se_registra_medicacion_regular")
        )}
        <EmergencySourceLine items={medications} citations={record.citations} />
      </EmergencySection>
      {record.insurance_provider && (
        <EmergencySection icon={Shield} title={t("emergencypassportv_seguro_medico_poliza_de_salud")}>
          <p className="font-bold wrap-break-word">
            <bdi>{record.insurance_provider}</bdi>
          </p>
        </EmergencySection>
      )}
      <EmergencySection icon={Phone} title={t("emergencypassportv_contacto_de_emergencia")}>
        <EmergencyContacts record={record} />
      </EmergencySection>

      <div className="flex flex-wrap justify-between gap-x-4 gap-y-1 bg-sunken px-4 py-3 text-xs text-muted sm:px-6">
        <p className="flex items-center gap-1.5">
          <ShieldCheck size={16} aria-hidden className="shrink-0 text-success" />
          {t("emergencypassportv_historial_verificado_por_telau_ai")}
        </p>
        <p>
          {t("emergencypassportv_actualizado")}{" "}
          {formatDocDate(record.updated_at, locale) || t("emergencypassportv_reciente")}
        </p>
      </div>
    </Card>
  );
}
