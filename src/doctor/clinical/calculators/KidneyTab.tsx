import { Droplets } from "lucide-react";
import type { FormEvent } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { NumberField } from "@/ui/fields/NumberField";
import { FiltrationCard } from "./FiltrationCard";
import { GenderField } from "./GenderField";
import type { Calculators } from "./useCalculators";

export function KidneyTab({ inputs, change, busy, calculate, result }: Calculators["kidney"]) {
  const { t } = useI18n();

  function submit(event: FormEvent) {
    event.preventDefault();
    calculate();
  }

  return (
    <>
      <form onSubmit={submit}>
        <Card className="flex flex-col gap-4 p-5">
          <div className="grid gap-4 md:grid-cols-3">
            <NumberField
              required
              label={t("clinicalcalculator_creatinina_serica_mg_dl")}
              hint={t("clinicalcalculator_normal_aprox_0_6_1_2")}
              value={inputs.creatinine}
              onChange={(creatinine) => change({ creatinine })}
            />
            <NumberField
              required
              decimals={0}
              label={t("clinicalcalculator_edad_anos")}
              value={inputs.age}
              onChange={(age) => change({ age })}
            />
            <GenderField value={inputs.gender} onChange={(gender) => change({ gender })} />
          </div>
          <Button type="submit" icon={Droplets} loading={busy} className="sm:self-end">
            {t(busy ? "clinicalcalculator_calculando" : "clinicalcalculator_calcular_filtrado_glomerular")}
          </Button>
        </Card>
      </form>
      {result && <FiltrationCard filtration={result} />}
    </>
  );
}
