import { Footprints } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { Checkbox } from "@/ui/fields/Checkbox";
import { SelectField } from "@/ui/fields/SelectField";
import { TitledCard } from "@/ui/TitledCard";
import { BarthelQuestions } from "./barthel";
import { FallRiskCard } from "./FallRiskCard";
import { TimedWalk } from "./TimedWalk";
import type { Calculators } from "./useCalculators";

/** The risk of falling, out of a timed walk, the Barthel index and earlier falls. */
export function FrailtyTab(frailty: Calculators["frailty"]) {
  const { t } = useI18n();
  const { barthel, busy, result } = frailty;
  return (
    <>
      <div className="grid gap-4 lg:grid-cols-2">
        <TimedWalk {...frailty.stopwatch} />
        <TitledCard
          title={t("clinicalcalculator_escala_de_autonomia_funcional_barthel")}
          end={
            <Badge tone="brand">
              {t("clinicalcalculator_puntos")} <bdi dir="ltr">{frailty.score} / 100</bdi>
            </Badge>
          }
        >
          {BarthelQuestions.map(({ item, label, answers }) => (
            <SelectField
              key={item}
              label={t(label)}
              value={String(barthel[item])}
              onChange={(points) => frailty.setBarthel({ ...barthel, [item]: Number(points) })}
              options={answers.map(([points, text]) => ({ value: String(points), label: t(text) }))}
            />
          ))}
          <Checkbox
            label={t("clinicalcalculator_ha_sufrido_alguna_caida_en_los")}
            checked={frailty.hasFallen}
            onChange={frailty.setHasFallen}
          />
          <Button icon={Footprints} loading={busy} onClick={frailty.calculate}>
            {t(busy ? "clinicalcalculator_evaluando" : "clinicalcalculator_evaluar_riesgo_global_de_caidas")}
          </Button>
        </TitledCard>
      </div>
      {result && <FallRiskCard risk={result} />}
    </>
  );
}
