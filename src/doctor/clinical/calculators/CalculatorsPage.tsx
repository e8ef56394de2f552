import { Calculator, Droplets, Footprints, HeartPulse, RotateCw } from "lucide-react";
import { useState } from "react";
import type { RecordId } from "@/core/ids";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { Notice } from "@/ui/Notice";
import { Tabs } from "@/ui/Tabs";
import { CardioTab } from "./CardioTab";
import { FrailtyTab } from "./FrailtyTab";
import { EXAMPLE, NOTHING_KNOWN } from "./inputs";
import { KidneyTab } from "./KidneyTab";
import { useCalculators } from "./useCalculators";

interface CalculatorsPageProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
  patientId?: RecordId;
  withExample?: boolean;
}

export function CalculatorsPage({
  isOpen,
  onClose,
  patientId,
  withExample,
  ...access
}: CalculatorsPageProps) {
  const { t } = useI18n();
  const [tab, setTab] = useState<"cardio" | "renal" | "fragility">("cardio");
  const { autoFill, cardio, kidney, frailty } = useCalculators(
    access,
    isOpen,
    withExample ? EXAMPLE : NOTHING_KNOWN,
    patientId,
  );
  const title = t("clinicalcalculator_calculadoras_clinicas_longevidad");

  return (
    <FullScreenPage
      open={isOpen}
      onClose={onClose}
      title={title}
      subtitle={t("clinicalcalculator_soporte_a_decisiones_clinicas_basado_en")}
      icon={<Calculator size={20} aria-hidden />}
      maxWidth="6xl"
      bodyClassName="flex flex-col gap-4"
      actions={
        <Button
          variant="soft"
          size="sm"
          icon={RotateCw}
          title={t("clinicalcalculator_autocompletar_variables_con_la_analitica")}
          loading={autoFill.busy}
          onClick={autoFill.run}
        >
          <span className="max-md:sr-only">
            {t(autoFill.busy ? "loading" : "clinicalcalculator_cargar_de_mis_analisis")}
          </span>
        </Button>
      }
    >
      {autoFill.sources.length > 0 && (
        <Notice tone="success">
          <div className="flex flex-wrap justify-between gap-x-4">
            <p>
              {t("clinicalcalculator_valores_prellenados_desde")}{" "}
              <strong dir="auto">{autoFill.sources.join(", ")}</strong>
            </p>
            <p className="text-muted">{t("clinicalcalculator_puedes_editarlos_libremente")}</p>
          </div>
        </Notice>
      )}
      <Tabs
        label={title}
        value={tab}
        onChange={setTab}
        className="shrink-0 max-sm:flex-col sm:flex-wrap"
        tabs={[
          {
            value: "cardio",
            icon: HeartPulse,
            label: t("clinicalcalculator_cardiovascular_riesgo_cv_telau_brecha_ld"),
          },
          {
            value: "renal",
            icon: Droplets,
            label: t("clinicalcalculator_funcion_renal_filtrado_telau_2021"),
          },
          {
            value: "fragility",
            icon: Footprints,
            label: t("clinicalcalculator_fragilidad_caidas_tug_barthel"),
          },
        ]}
      />
      {tab === "cardio" && <CardioTab {...cardio} />}
      {tab === "renal" && <KidneyTab {...kidney} />}
      {tab === "fragility" && <FrailtyTab {...frailty} />}

      <footer className="mt-auto flex flex-wrap items-center justify-end gap-3 border-t border-line pt-4">
        <p className="flex-1 basis-56 text-xs text-muted">
          {t("clinicalcalculator_telau_ai_actua_como_soporte_informativo")}
        </p>
        <Button variant="secondary" onClick={onClose}>
          {t("patient_close")}
        </Button>
      </footer>
    </FullScreenPage>
  );
}
