import { useI18n } from "@/i18n/useI18n";
import { ProgressBar } from "@/ui/Progress";
import type { CardioRisk, LdlGap } from "./api";
import { ResultCard } from "./ResultCard";
import { categoryOf } from "./verdicts";

export function LdlGapCard({ gap, risk }: { gap: LdlGap; risk: CardioRisk }) {
  const { t } = useI18n();
  const unit = t("clinicalcalculator_mg_dl");
  const figures = [
    [t("clinicalcalculator_ldl_actual"), gap.current_ldl ?? "—"],
    [t("calc_esc_target", { category: categoryOf(risk) }), `< ${gap.target_ldl ?? "—"}`],
  ];

  return (
    <ResultCard
      title={t("clinicalcalculator_lipidos_telau_brecha_c_ldl")}
      verdict={t(gap.at_target ? "clinicalcalculator_en_objetivo" : "clinicalcalculator_fuera_de_meta")}
      tone={gap.at_target ? "success" : "warning"}
    >
      <dl className="flex flex-wrap gap-3">
        {figures.map(([name, figure]) => (
          <div key={name} className="flex-1 basis-36 rounded-lg bg-sunken p-3">
            <dt className="text-xs text-muted">{name}</dt>
            <dd>
              <bdi dir="ltr">
                <strong className="text-2xl">{figure}</strong> {unit}
              </bdi>
            </dd>
          </div>
        ))}
      </dl>
      {gap.at_target ? (
        <p className="font-semibold text-success">
          {t("clinicalcalculator_excelente_tu_c_ldl_se_encuentra")}
        </p>
      ) : (
        <>
          <div className="flex flex-wrap justify-between gap-x-4 gap-y-1">
            <p>
              {t("clinicalcalculator_brecha_a_reducir")}{" "}
              <strong dir="ltr" className="text-danger">
                +{gap.ldl_gap ?? "—"} {unit}
              </strong>
            </p>
            <p>
              {t("clinicalcalculator_reduccion_necesaria")}{" "}
              <strong dir="ltr">{gap.reduction_pct_needed ?? "—"}%</strong>
            </p>
            <ProgressBar percent={gap.reduction_pct_needed ?? 0} tone="danger" className="mt-1" />
          </div>
          <div>
            {t("clinicalcalculator_estrategia_sugerida")}{" "}
            <strong dir="auto">{gap.suggested_intensity}</strong>
            <p dir="auto">{gap.clinical_strategy}</p>
          </div>
        </>
      )}
      <p dir="auto" className="mt-auto text-xs text-muted italic">
        {gap.educational_note}
      </p>
    </ResultCard>
  );
}
