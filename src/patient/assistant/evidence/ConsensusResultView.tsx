/*
 * Turns a consensus result into what the reader sees, in one form for patients and another for
 * doctors. The status comes first: no_results ends in an empty state, no_ai puts a notice above
 * the studies, and ok puts findings there. Patients get a verdict card and the studies folded
 * behind a button, while doctors get the meter, the summary and the studies in full view.
 */
import { Lightbulb, SearchX, Sparkles } from "lucide-react";
import { useId, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Chevron } from "@/ui/Chevron";
import { EmptyState } from "@/ui/EmptyState";
import { Notice } from "@/ui/Notice";
import type { GlossaryEntry } from "../analysis/glossary";
import { ConsensusStudies } from "./ConsensusStudies";
import { ConsensusSynthesis } from "./ConsensusSynthesis";
import { ConsensusMeterRows, PatientVerdict } from "./ConsensusVerdict";
import { badgeOf, type ConsensusResult, meterTotal, showMeter } from "./consensus";
import { EvidencePill } from "./EvidencePill";
import { GlossaryCard } from "./GlossaryCard";

interface ConsensusResultViewProps {
  result: ConsensusResult;
  /**
   * Chooses the findings and whether the studies start folded. It has no effect on the empty
   * state, which reads the same for both readers.
   */
  forPatient: boolean;
  /** What the thing asked about is. */
  topic?: GlossaryEntry;
}

/**
 * The topic card needs both the status ok and a patient as reader; a topic given for a doctor is
 * not shown.
 */
export function ConsensusResultView({ result, forPatient, topic }: ConsensusResultViewProps) {
  const { t } = useI18n();
  // Leaving here keeps the notice, the findings and an empty list of studies off the screen. The
  // hook stays above this return because hooks must run in the same order on each render.
  if (result.status === "no_results") return <NoStudies terms={result.search_terms} />;
  return (
    <div className="space-y-6">
      {result.status === "no_ai" && <Notice>{t("consensus_no_ai")}</Notice>}
      {result.status === "ok" && forPatient && (
        <>
          {topic && <GlossaryCard def={topic} heading={t("glossary_what_is", { term: topic.term })} t={t} />}
          <PatientFindings result={result} />
        </>
      )}
      {result.status === "ok" && !forPatient && <DoctorFindings result={result} />}
      {forPatient ? (
        <FoldedStudies result={result} />
      ) : (
        <ConsensusStudies result={result} forPatient={false} />
      )}
    </div>
  );
}

/**
 * The hint stands alone when the result carries no search terms.
 */
function NoStudies({ terms }: { terms: string | undefined }) {
  const { t } = useI18n();
  return (
    <EmptyState
      icon={SearchX}
      title={t("consensus_no_results")}
      text={
        <>
          {t("consensus_no_results_hint")}
          {terms && <span className="mt-2 block text-xs">{t("consensus_searched_terms", { terms })}</span>}
        </>
      }
    />
  );
}

interface FindingsProps {
  result: ConsensusResult;
}

/**
 * Verdict, summary and implication each depend on their own data, so a result lacking one still
 * shows the others. The note on AI closes the card in any case.
 */
function PatientFindings({ result }: FindingsProps) {
  const { t } = useI18n();
  // The summary gets no toList here, so its marks open the studies themselves: the list further
  // down is folded at first, and its cards are not in the page to jump to.
  const { synthesis_summary: summary, clinical_implication: implication, articles = [] } = result;
  return (
    <Card className="space-y-6 p-5 sm:p-8">
      {showMeter(result) && <PatientVerdict result={result} />}
      {summary && <ConsensusSynthesis text={summary} articles={articles} />}
      {implication && (
        <div className="flex gap-3 rounded-lg border border-brand-line bg-brand-soft p-4">
          <Lightbulb size={22} aria-hidden className="shrink-0 text-brand" />
          <div className="min-w-0 flex-1 text-base text-pretty">
            <p className="font-bold text-brand">{t("pcons_for_you")}</p>
            <p dir="auto">{implication}</p>
          </div>
        </div>
      )}
      <WrittenByAi />
    </Card>
  );
}

export function WrittenByAi() {
  const { t } = useI18n();
  return (
    <p className="flex items-center gap-1.5 text-xs text-muted">
      <Sparkles size={14} aria-hidden className="shrink-0" />
      {t("ai_generated_short")}
    </p>
  );
}

/**
 * Marks in this summary jump to the cards below, which works because the doctor's list is never
 * folded. The implication sits inside the summary's section and so appears only together with a
 * summary.
 */
function DoctorFindings({ result }: FindingsProps) {
  const { t } = useI18n();
  const { synthesis_summary: summary, clinical_implication: implication, articles = [] } = result;
  const level = result.evidence_strength;
  // One flag switches the title, the class heading and the rows together. Without a meter the
  // header falls back to a general title, and the class and the rows are left out.
  const hasMeter = showMeter(result);
  // Names the translation of the class heading: green gives consensus_class_green, while gray has
  // a key of its own, cons_class_gray.
  const badge = badgeOf(result);
  return (
    <>
      <section className="space-y-6">
        <header className="flex flex-wrap items-start justify-between gap-x-6 gap-y-3">
          <div className="space-y-1">
            <p className="text-xs font-bold text-brand uppercase">
              {t(hasMeter ? "cons_meter_title" : "consensusmetermoda_resultado_del_analisis_de_evidencia")}
            </p>
            {hasMeter && (
              <h3 className="text-2xl font-bold tracking-tight text-balance">
                {t(badge === "gray" ? "cons_class_gray" : `consensus_class_${badge}`)}
              </h3>
            )}
            <p className="text-sm text-muted">
              {t("cons_reviewed", {
                total: result.candidates_reviewed ?? 0,
                count: result.total_articles_analyzed ?? 0,
              })}
            </p>
          </div>
          {level && (
            <EvidencePill level={level}>
              {t("consensusmetermoda_rigor")} {t(`grade_level_${level}`)}
            </EvidencePill>
          )}
        </header>
        {hasMeter && (
          <>
            <ConsensusMeterRows result={result} />
            <p className="text-xs text-muted">{t("cons_meter_based", { count: meterTotal(result) })}</p>
          </>
        )}
        {result.question_type === "open" && <Notice>{t("cons_open_note")}</Notice>}
      </section>
      {summary && (
        <section className="space-y-3 rounded-lg border border-line bg-canvas p-5">
          <h3 className="text-base font-bold">{t("cons_summary")}</h3>
          <ConsensusSynthesis text={summary} articles={articles} toList />
          {implication && (
            <p dir="auto" className="border-t border-line pt-3 text-base text-pretty">
              <strong className="font-bold">{t("consensusmetermoda_implicacion_clinica")}</strong>{" "}
              {implication}
            </p>
          )}
        </section>
      )}
    </>
  );
}

/**
 * The studies are rendered only while open. The button still shows their number beforehand, taken
 * from the articles, or 0 if there are none.
 */
function FoldedStudies({ result }: FindingsProps) {
  const { t } = useI18n();
  // PatientMeter keys the result view by question number, so a new question brings a new instance
  // that starts folded again.
  const [open, setOpen] = useState(false);
  // Links the button to the list for screen readers. aria-controls is set only while open, since
  // no element has this id otherwise.
  const listId = useId();
  return (
    <div className="space-y-6">
      <Button
        variant="secondary"
        aria-expanded={open}
        aria-controls={open ? listId : undefined}
        onClick={() => setOpen(!open)}
        className="w-full"
      >
        {open ? t("sh_hide") : t("pcons_see_studies", { count: result.articles?.length ?? 0 })}
        <Chevron />
      </Button>
      {open && (
        <div id={listId}>
          <ConsensusStudies result={result} forPatient />
        </div>
      )}
    </div>
  );
}
