/*
 * Draws a timeline of three steps for a verification: registration, the check of the licence and
 * the present state. The steps are put together from the record's current fields on each render,
 * so a change of status replaces the last step and adds none.
 */
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import type { Tone } from "@/ui/display/tone";
import { TitledCard } from "@/ui/TitledCard";
import { momentText } from "../frame/entries";
import { licenceOf, statusOf, type VerificationRecord } from "./record";
import { STATUSES } from "./statuses";

export function HistoryTab({ record }: { record: VerificationRecord }) {
  const { t, locale } = useI18n();
  // Both the colour and the title of the last step follow from the status.
  const { tone, lastStep } = STATUSES[statusOf(record)];
  const specialty = record.specialty || t("doctoronboarding_medicina_general");
  // Only the first step has a date. momentText gives "" for a moment it can't read, so || puts the
  // fixed text in its place. Steps without a tone get "brand" when they are destructured below.
  // The translated tag is the React key, so the three tags must differ in every language.
  const steps: { tag: string; tone?: Tone; title: string; text: string; when?: string }[] = [
    {
      tag: t("verificationdetail_registro_inicial"),
      title: t("verificationdetail_creacion_del_perfil_profesional"),
      text: `${t("verificationdetail_el_medico_completo_el_registro")} ${specialty}.`,
      when: momentText(record.created_at, locale) || t("verificationdetail_fecha_registrada"),
    },
    {
      tag: t("verificationdetail_cotejo_de_credenciales"),
      title: t("verificationdetail_comprobacion_de_licencia_medica"),
      text: t("verificationdetail_licencia_medica_consultada_en_la", { medical_license: licenceOf(record) }),
    },
    {
      tag: t("verificationdetail_estado_actual"),
      tone,
      title: t(lastStep),
      text: t("verificationdetail_resolucion_administrativa_vigente_en"),
    },
  ];

  return (
    <TitledCard
      title={t("verificationdetail_trazabilidad_y_linea_temporal")}
      subtitle={t("verificationdetail_historico_inmutable_de_eventos_asoci")}
    >
      <ol className="ms-1.5 flex flex-col gap-6 border-s-2 border-line">
        {steps.map(({ tag, tone = "brand", title, text, when }) => (
          <li key={tag} className="relative ps-5">
            <span
              aria-hidden
              className="absolute -start-1.75 top-1.5 size-3 rounded-full bg-brand ring-4 ring-surface"
            />
            <Badge tone={tone}>{tag}</Badge>
            <h3 className="mt-2 text-sm font-bold">{title}</h3>
            <p className="text-sm text-muted">{text}</p>
            {when && <p className="mt-1 text-xs text-muted">{when}</p>}
          </li>
        ))}
      </ol>
    </TitledCard>
  );
}
