import { HeartPulse } from "lucide-react";
import type { FormEvent } from "react";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Checkbox } from "@/ui/fields/Checkbox";
import { NumberField } from "@/ui/fields/NumberField";
import { GenderField } from "./GenderField";
import { numberOf } from "./inputs";
import { LdlGapCard } from "./LdlGapCard";
import { RiskCard } from "./RiskCard";
import type { Calculators } from "./useCalculators";

interface Measure {
  name: "systolic_bp" | "total_cholesterol" | "hdl_cholesterol" | "current_ldl";
  label: TextKey;
  hint?: TextKey;
  optional?: true;
}

const MEASURES: Measure[] = [
  {
    name: "systolic_bp",
    label: "clinicalcalculator_presion_sistolica_mmhg",
    hint: "clinicalcalculator_ejemplo_120_135_150",
  },
  { name: "total_cholesterol", label: "clinicalcalculator_colesterol_total_mg_dl" },
  { name: "hdl_cholesterol", label: "clinicalcalculator_colesterol_hdl_mg_dl" },
  {
    name: "current_ldl",
    label: "clinicalcalculator_c_ldl_actual_mg_dl",
    hint: "clinicalcalculator_para_calculo_de_brecha_lipidos_telau",
    optional: true,
  },
];

/** The ten-year cardiovascular risk, and how far a known LDL cholesterol is from the target of that risk. */
export function CardioTab({ inputs, change, busy, calculate, result }: Calculators["cardio"]) {
  const { t } = useI18n();

  function submit(event: FormEvent) {
    event.preventDefault();
    calculate();
  }

  return (
    <>
      <form onSubmit={submit}>
        <Card className="flex flex-col gap-3 p-5">
          <div className="grid gap-4 sm:grid-cols-2 lg:grid-cols-3">
            <NumberField
              required
              decimals={0}
              label={t("clinicalcalculator_edad_40_89_anos")}
              hint={t(
                numberOf(inputs.age) >= 70
                  ? "clinicalcalculator_aplica_riesgo_cv_telau_op_senior"
                  : "clinicalcalculator_aplica_riesgo_cv_telau_estandar",
              )}
              value={inputs.age}
              onChange={(age) => change({ age })}
            />
            <GenderField value={inputs.gender} onChange={(gender) => change({ gender })} />
            {MEASURES.map(({ name, label, hint, optional }) => (
              <NumberField
                key={name}
                required={!optional}
                label={t(label)}
                hint={hint && t(hint)}
                value={inputs[name]}
                onChange={(value) => change({ [name]: value })}
              />
            ))}
          </div>
          <div className="flex flex-wrap gap-x-8">
            <Checkbox
              label={t("clinicalcalculator_fumador_activo")}
              checked={inputs.is_smoker}
              onChange={(is_smoker) => change({ is_smoker })}
            />
            <Checkbox
              label={t("clinicalcalculator_enfermedad_cardiovascular_previa_conocid")}
              checked={inputs.has_prior_ascvd}
              onChange={(has_prior_ascvd) => change({ has_prior_ascvd })}
            />
          </div>
          <Button type="submit" icon={HeartPulse} loading={busy} className="sm:self-end">
            {t(busy ? "clinicalcalculator_calculando" : "clinicalcalculator_calcular_riesgo_brecha_ldl")}
          </Button>
        </Card>
      </form>
      {result && (
        <div className="grid gap-4 lg:grid-cols-2">
          <RiskCard risk={result.risk} />
          {result.gap && <LdlGapCard gap={result.gap} risk={result.risk} />}
        </div>
      )}
    </>
  );
}
