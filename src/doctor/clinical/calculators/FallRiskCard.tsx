import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { toneLook } from "@/ui/display/tone";
import { Advice } from "./Advice";
import type { FallRisk } from "./api";
import { ResultCard } from "./ResultCard";
import { signalTone } from "./verdicts";

export function FallRiskCard({ risk }: { risk: FallRisk }) {
  const { t } = useI18n();
  const tone = signalTone(risk.risk_badge);
  return (
    <ResultCard
      answer={risk}
      caption={t("clinicalcalculator_evaluacion_multidimensional_de_movilidad")}
      title={
        <>
          {t("clinicalcalculator_riesgo_global_de_caidas")}{" "}
          <bdi className={classes(toneLook[tone], "bg-transparent!")}>{risk.overall_fall_risk}</bdi>
        </>
      }
      verdict={risk.barthel_dependency || t("clinicalcalculator_evaluado")}
      tone={tone}
    >
      {risk.tug_interpretation && (
        <p className="rounded-lg bg-sunken p-4">
          <strong>{t("clinicalcalculator_prueba_de_marcha_tug")}</strong> <bdi>{risk.tug_interpretation}</bdi>
        </p>
      )}
      <Advice
        title={t("clinicalcalculator_acciones_recomendadas_para_la_familia_y")}
        items={risk.suggested_actions}
      />
    </ResultCard>
  );
}
