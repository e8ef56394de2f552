import { useI18n } from "@/i18n/useI18n";
import type { Filtration } from "./api";
import { ResultCard } from "./ResultCard";
import { signalTone } from "./verdicts";

export function FiltrationCard({ filtration }: { filtration: Filtration }) {
  const { t } = useI18n();
  const { egfr, stage, stage_label, badge_color } = filtration;
  const readings = [
    [t("clinicalcalculator_interpretacion_clinica"), filtration.clinical_interpretation],
    [t("clinicalcalculator_pauta_de_seguimiento"), filtration.follow_up_recommendation],
  ];

  return (
    <ResultCard
      answer={filtration}
      caption={t("clinicalcalculator_ecuacion_oficial_nkf_asn_filtrado_telau")}
      title={t("clinicalcalculator_filtrado_glomerular_estimado_egfr")}
      verdict={`${t("clinicalcalculator_estadio")} ${stage ?? "—"}`}
      tone={signalTone(badge_color)}
      hue={badge_color === "orange" ? "orange" : undefined}
    >
      <p className="flex flex-wrap items-baseline gap-x-2 text-muted">
        <strong className="text-4xl font-extrabold text-ink">{egfr ?? "—"}</strong>{" "}
        <bdi>{t("clinicalcalculator_ml_min_1_73_m")}</bdi> {stage_label && <bdi>({stage_label})</bdi>}
      </p>
      <dl className="grid gap-3 md:grid-cols-2">
        {readings.map(([name, text]) => (
          <div key={name} className="rounded-lg bg-sunken p-4">
            <dt className="font-bold">{name}</dt>
            <dd dir="auto">{text}</dd>
          </div>
        ))}
      </dl>
    </ResultCard>
  );
}
