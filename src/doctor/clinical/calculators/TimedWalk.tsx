import { Play, RotateCcw, Square, Timer } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { TitledCard } from "@/ui/TitledCard";
import type { Stopwatch } from "./useStopwatch";

const LEGEND = [
  ["calc_tug_normal", "bg-success"],
  ["clinicalcalculator_10_20s_fragilidad_leve", "hue-amber bg-hue"],
  ["calc_tug_high_risk", "bg-danger"],
] as const;

/** The Timed Up and Go test. */
export function TimedWalk({ running, seconds, start, stop, reset }: Stopwatch) {
  const { t } = useI18n();
  return (
    <TitledCard
      title={t("clinicalcalculator_prueba_timed_up_and_go_tug")}
      end={
        <Badge tone="brand" icon={Timer}>
          {t("clinicalcalculator_cronometro_interactivo")}
        </Badge>
      }
    >
      <p className="text-sm text-muted">
        <strong className="text-ink">{t("clinicalcalculator_instrucciones")}</strong>{" "}
        {t("clinicalcalculator_el_paciente_se_sienta_en_una")}
      </p>
      <div className="flex flex-1 flex-col items-center justify-center gap-4 rounded-lg bg-sunken p-4">
        <p role="timer" className="text-center text-sm text-muted">
          <strong className="block text-5xl font-extrabold text-ink tabular-nums">
            {seconds.toFixed(1)}
          </strong>{" "}
          {t("calc_seconds")}
        </p>
        <div className="flex flex-wrap justify-center gap-2">
          <Button
            variant={running ? "destructive" : "success"}
            icon={running ? Square : Play}
            onClick={running ? stop : start}
            className={classes(running && "animate-pulse")}
          >
            {t(running ? "clinicalcalculator_detener_llegada" : "clinicalcalculator_iniciar_cronometro")}
          </Button>
          <Button variant="secondary" icon={RotateCcw} onClick={reset}>
            {t("clinicalcalculator_reiniciar")}
          </Button>
        </div>
      </div>
      <ul className="flex flex-wrap gap-x-4 gap-y-1 text-xs text-muted">
        {LEGEND.map(([text, colour]) => (
          <li key={text} className="flex items-center gap-1.5">
            <span className={classes("size-2.5 shrink-0 rounded-full", colour)} />
            {t(text)}
          </li>
        ))}
      </ul>
    </TitledCard>
  );
}
