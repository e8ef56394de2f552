import { Circle, CircleCheck } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { classes } from "@/ui/classes";
import { bringIntoView } from "@/ui/display/bringIntoView";
import { Outcome } from "@/ui/Outcome";
import { Spinner } from "@/ui/Spinner";
import type { SynthesisProgress } from "./synthesis";

const SOURCES = ["pubmed", "clinical_trials", "europe_pmc", "openfda"] as const;
const ROW = "flex items-center gap-3";

/** How far a synthesis has come; it may take a minute. */
export function SynthesisSteps({ kind, sources, writing }: SynthesisProgress) {
  const { t } = useI18n();
  const working = <Spinner className="text-brand" />;

  return (
    <Card
      ref={bringIntoView}
      role="status"
      className="flex scroll-mb-24 flex-col items-center gap-1 p-6 text-sm"
    >
      <Outcome busy title={t("srch_synth_loading")} titleAs="h2" text={t("srch_synth_loading_desc")} />
      <ul className="mt-4 w-full max-w-lg space-y-3">
        {kind === "university" ? (
          <li className={ROW}>
            {working}
            {t("srch_step_university")}
          </li>
        ) : (
          <>
            {SOURCES.map((source) => {
              const count = sources[source];
              const isDone = count !== undefined;
              return (
                <li key={source} className={ROW}>
                  {isDone ? <CircleCheck size={20} aria-hidden className="shrink-0 text-success" /> : working}
                  <span className="flex flex-1 flex-wrap justify-between gap-x-3">
                    <span className={classes(isDone && "font-bold")}>{t(`srch_step_${source}`)}</span>
                    {isDone && <span className="text-muted">{t("srch_step_found", { count })}</span>}
                  </span>
                </li>
              );
            })}
            <li className={classes(ROW, writing ? "font-bold" : "text-muted")}>
              {writing ? working : <Circle size={20} aria-hidden className="shrink-0" />}
              {t("srch_step_writing")}
            </li>
          </>
        )}
      </ul>
    </Card>
  );
}
