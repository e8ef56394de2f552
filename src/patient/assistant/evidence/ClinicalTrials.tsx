/*
 * Shows clinical trials as cards, either as a bare list for other views or as a whole section for
 * one condition. ConditionTrials follows the state of a load and hands the finished list to
 * TrialsList, which draws a card for each trial and passes on whether registry details are wanted.
 * Nothing is fetched here: the caller owns the load, and a retry goes through its reload.
 */
import { CalendarCheck, FlaskConical, MapPin } from "lucide-react";
import { backendKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import type { Load } from "@/session/useLoad";
import { BackButton } from "@/ui/BackButton";
import { Card } from "@/ui/Card";
import { takeFocus } from "@/ui/display/takeFocus";
import { IconLine } from "@/ui/IconLine";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { Notice } from "@/ui/Notice";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { type ClinicalTrial, type ClinicalTrialList, trialDate, trialPhases } from "./consensus";

interface TrialsListProps {
  /**
   * Partial, so either field may be missing: without trials the list is empty, and without a
   * country the notice about trials abroad appears.
   */
  list: Partial<ClinicalTrialList>;
  /** With the registry's name and the date of its last change. */
  detailed?: boolean;
}

/** Trials that look for participants, those in the patient's country when there are any. */
export function TrialsList({ list: { trials = [], country }, detailed = false }: TrialsListProps) {
  const { t } = useI18n();
  // The place in the list is part of each key, so two entries with the same nct still get
  // different keys.
  return (
    <>
      {!country && <Notice>{t("pav_trials_abroad")}</Notice>}
      <ul className="space-y-3">
        {trials.map((trial, index) => (
          <li key={`${trial.nct} ${index}`}>
            <TrialCard trial={trial} detailed={detailed} />
          </li>
        ))}
      </ul>
    </>
  );
}

function TrialCard({ trial, detailed }: { trial: ClinicalTrial; detailed: boolean }) {
  const { t } = useI18n();
  // Each phase name completes a text key, such as pav_phase_ followed by the name. When
  // trialPhases finds none, the whole phase line is left out.
  const phases = trialPhases(trial.phase).map((phase) => t(backendKey(`pav_phase_${phase}`)));
  return (
    <Card className="space-y-3 p-5">
      <h4 dir="auto" className="text-base font-bold text-pretty">
        {trial.title}
      </h4>
      {trial.what && (
        <p dir="auto" className="text-sm text-pretty">
          {trial.what}
        </p>
      )}
      <div className="space-y-1.5 text-sm text-muted">
        {phases.length > 0 && (
          <IconLine icon={FlaskConical}>
            {t("pav_phase")}: {phases.join(", ")}
          </IconLine>
        )}
        {trial.cities && trial.cities.length > 0 && (
          <IconLine icon={MapPin}>
            {t("pav_where")}: {trial.cities.join(", ")}
          </IconLine>
        )}
        {detailed && trial.updated && (
          <IconLine icon={CalendarCheck}>
            {t("pav_trial_updated", { date: trialDate(trial.updated) })}
          </IconLine>
        )}
      </div>
      <ExternalLink href={trial.url} className="inline-block py-1 text-sm">
        {detailed && "ClinicalTrials.gov · "}
        {trial.nct}
      </ExternalLink>
    </Card>
  );
}

/** It takes the place of a button far down the page, and is read from its top. */
function arrive(section: HTMLElement | null) {
  // React calls this with the element when the section appears and with null when it goes. Because
  // the function is defined outside the component, its identity stays the same between renders; an
  // inline one would be called again on every render and pull focus and scroll back while the
  // patient reads. Focus can land on the section because it has a tabIndex of -1.
  takeFocus(section);
  section?.scrollIntoView({ block: "start" });
}

interface ConditionTrialsProps {
  condition: string;
  trials: Load<ClinicalTrialList>;
  onBack: () => void;
}

/** The trials for one of the patient's conditions. */
export function ConditionTrials({ condition, trials, onBack }: ConditionTrialsProps) {
  const { t } = useI18n();
  // The back button and the closing advice stand outside the three load states, so the patient can
  // leave while the list is loading or after it failed. A finished load without trials gets a
  // sentence of its own instead of an empty list.
  return (
    <section ref={arrive} tabIndex={-1} className="flex flex-col gap-4 outline-none">
      <BackButton label={t("pav_back")} onClick={onBack} />
      <header className="space-y-2">
        <h3 className="text-xl font-bold text-balance">{t("pav_trials_title", { c: condition })}</h3>
        <p className="text-sm text-pretty text-muted">{t("pav_trials_intro")}</p>
      </header>
      {trials.status === "loading" && <LoadingState label={t("pav_trials_loading")} />}
      {trials.status === "failed" && <LoadFailed onRetry={trials.reload} />}
      {trials.status === "ready" &&
        (trials.data.trials.length > 0 ? (
          <>
            <TrialsList list={trials.data} detailed />
            <p className="text-xs text-muted">{t("pav_trials_source")}</p>
          </>
        ) : (
          <p className="py-4 text-base">{t("pav_trials_none")}</p>
        ))}
      <p className="text-sm text-pretty text-muted">{t("pav_trials_doctor")}</p>
    </section>
  );
}
