import { useI18n } from "@/i18n/useI18n";
import { Advice } from "./Advice";
import type { CardioRisk } from "./api";
import { ResultCard } from "./ResultCard";
import { categoryOf, signalTone } from "./verdicts";

export function RiskCard({ risk }: { risk: CardioRisk }) {
  const { t } = useI18n();
  return (
    <ResultCard
      answer={risk}
      title={t(
        risk.is_score2_op
          ? "clinicalcalculator_riesgo_cv_telau_op_adulto_mayor"
          : "clinicalcalculator_riesgo_cv_telau_europeo_esc",
      )}
      verdict={`${t("clinicalcalculator_riesgo")} ${categoryOf(risk)}`}
      tone={signalTone(risk.risk_badge)}
    >
      <p className="flex flex-wrap items-baseline gap-x-3 text-muted">
        <strong dir="ltr" className="text-4xl font-extrabold text-ink">
          {risk.risk_percentage ?? "—"}%
        </strong>
        {t("clinicalcalculator_riesgo_estimado_de_evento_fatal_o")}
      </p>
      <p dir="auto">{risk.interpretation}</p>
      <Advice
        title={t("clinicalcalculator_recomendaciones_preventivas_esc")}
        items={risk.clinical_guidance}
      />
    </ResultCard>
  );
}
