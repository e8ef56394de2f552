/*
 * Puts together the patient's evidence page around one shared meter. The question box and the
 * topics ask through the meter, and its evaluation, condition and further material decide which
 * sections appear. The page itself only remembers which extra list is open on top. When it is
 * about a laboratory value, a definition takes the place of the question box and the topics. The
 * frame around it all depends on whether the kiosk shows the page.
 */
import { type ReactNode, useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { kioskDocSection } from "@/session/kioskDocument";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { LAYER } from "@/ui/layers/layers";
import { Notice } from "@/ui/Notice";
import type { GlossaryEntry } from "../analysis/glossary";
import { ConditionTrials } from "./ClinicalTrials";
import { ConsensusMore, type MoreList, MorePage } from "./ConsensusMore";
import { ConsensusProgress } from "./ConsensusProgress";
import { ConsensusQuestion } from "./ConsensusQuestion";
import { ConsensusResultView } from "./ConsensusResultView";
import { ConsensusTopics } from "./ConsensusTopics";
import { DnaHelixArt } from "./DnaHelixArt";
import { GlossaryCard } from "./GlossaryCard";
import { PlainLayer } from "./PlainLayer";
import type { ConsensusMeter } from "./useConsensusMeter";

/**
 * The fields of BackendAccess are gathered into access and go on to the question box alone, which
 * needs them for spoken questions.
 */
interface PatientMeterProps extends BackendAccess {
  meter: ConsensusMeter;
  onClose: () => void;
  title: string;
  /** The question was prepared from a laboratory value: there is nothing to ask here. */
  aboutLabValue: boolean;
  /**
   * Shown only for a laboratory value, and only if the entry has a text.
   */
  definition?: GlossaryEntry;
}

/** The evidence in plain words. */
export function PatientMeter({
  meter,
  onClose,
  title: ownTitle,
  aboutLabValue,
  definition,
  ...access
}: PatientMeterProps) {
  const { t } = useI18n();
  // Undefined means that no list is open, which is also what decides between closing the list and
  // closing the page.
  const [list, setList] = useState<MoreList>();
  // The question's number is the key of the result view: a new number mounts a new view, so
  // nothing unfolded for the last question stays open.
  const { evaluation, condition, more, question } = meter;
  const { running, progress, result, error } = evaluation;
  // An empty title falls back to the general one as well, not only a missing one.
  const title = ownTitle || t("pcons_title");
  // The list page needs both a chosen list and data that is ready, so it never renders on material
  // still loading.
  const found = more?.status === "ready" ? more.data : undefined;

  // An open condition brings up its trials and hides the topics and the extra lists, but a result
  // stays in view. Topics also wait until there is neither a run nor a result, so they come back
  // under the notice after an error that left no result.
  return (
    // Escape reaches every open page: with the list open, it closes the list alone.
    <PatientFrame title={title} onClose={() => (list ? setList(undefined) : onClose())}>
      <Hero title={title} text={t(aboutLabValue ? "lab_more_sub" : "pav_hero_sub")} />
      {!aboutLabValue && <ConsensusQuestion {...access} meter={meter} />}
      {aboutLabValue && definition?.text && (
        <GlossaryCard def={definition} heading={t("glossary_what_is", { term: definition.term })} t={t} />
      )}
      {error && <Notice tone="danger">{error}</Notice>}
      {running && <ConsensusProgress progress={progress} forPatient />}
      {result && <ConsensusResultView key={question.number} result={result} topic={meter.topic} forPatient />}
      {condition && (
        <ConditionTrials condition={condition} trials={meter.trials} onBack={meter.closeTrials} />
      )}
      {!aboutLabValue && !result && !running && !condition && (
        <ConsensusTopics topics={meter.topics} onAsk={meter.ask} onTrials={meter.openTrials} />
      )}
      {more && !condition && <ConsensusMore more={more} onOpen={setList} />}
      {list && found && (
        <MorePage list={list} more={found} question={meter.text} onClose={() => setList(undefined)} />
      )}
    </PatientFrame>
  );
}

interface PatientFrameProps {
  title: string;
  onClose: () => void;
  children: ReactNode;
}

/** In the kiosk's document view the host draws the header and the way back. */
function PatientFrame({ title, onClose, children }: PatientFrameProps) {
  // Read from a module and not from state, so a change in it would not render the page again by
  // itself. Both frames get the same title and onClose, so the way back works alike in either.
  if (kioskDocSection) {
    return (
      <PlainLayer label={title} zIndex={LAYER.page} onBack={onClose}>
        {children}
      </PlainLayer>
    );
  }
  return (
    <FullScreenPage title={title} onClose={onClose} bodyClassName="flex flex-col gap-5">
      {children}
    </FullScreenPage>
  );
}

/**
 * The helix is placed absolutely and clipped by the header. The text block is positioned too and
 * comes later in the markup, which keeps the words painted above the drawing.
 */
function Hero({ title, text }: { title: string; text: string }) {
  const { t } = useI18n();
  return (
    <header className="relative overflow-hidden rounded-2xl bg-linear-to-br from-navy to-[#0a3a8c] px-6 py-6 text-white sm:px-9 sm:py-9">
      <DnaHelixArt className="absolute -end-14 -top-10 h-72 rotate-20 text-[#4fd3c4] opacity-80 max-sm:large-text:opacity-25 sm:end-8" />
      <div className="relative max-w-[72%] space-y-3 max-sm:large-text:max-w-none">
        <span className="inline-block rounded-full bg-white/15 px-3 py-1 text-xs font-semibold">
          {t("pav_hero_chip")}
        </span>
        <h2 className="text-2xl font-bold tracking-tight text-balance sm:text-3xl">{title}</h2>
        <p className="text-sm text-pretty text-white/85">{text}</p>
      </div>
    </header>
  );
}
