/*
 * Holds the state of the evidence screen: the typed text, the question asked, the condition whose
 * trials are open, and what is loaded for each. Asking makes a new question object, which starts
 * the evaluation and, for patients, the loads beside it. Choosing a condition clears the
 * evaluation and loads that condition's trials.
 */
import { useEffectEvent, useLayoutEffect, useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useLoad } from "@/session/useLoad";
import { defineTopic, getMore, listTopics, listTrials } from "./api";
import type { Question } from "./consensus";
import { useEvaluation } from "./useEvaluation";

interface MeterOptions {
  isOpen: boolean;
  forPatient: boolean;
  initialQuery: string;
  /** "lab": the question was prepared from a laboratory value. */
  purpose: string;
}

/** What the meter knows. It outlives the closing of the screen. */
export function useConsensusMeter(access: BackendAccess, options: MeterOptions) {
  const { isOpen, forPatient, purpose } = options;
  const { language } = useI18n();
  const [text, setText] = useState("");
  const [question, setQuestion] = useState<Question>({ text: "", number: 0 });
  const [condition, setCondition] = useState("");
  const evaluation = useEvaluation(access, question, purpose);

  // Undefined access means there is nothing to load: outside the patient's use, for a "lab"
  // question, or before the first question.
  const beside = forPatient && purpose !== "lab" && question.number > 0 ? access : undefined;
  const topic = useLoad(beside, defineTopic, question, language);
  const more = useLoad(beside, getMore, question, language);
  const trials = useLoad(condition ? access : undefined, listTrials, condition, language);
  const topics = useLoad(isOpen && forPatient ? access : undefined, listTopics);

  const ask = (words: string) => {
    const asked = words.trim();
    if (!asked) return;
    setText(asked);
    setCondition("");
    // The number rises even for the same words, so repeating a question evaluates it again.
    setQuestion(({ number }) => ({ text: asked, number: number + 1 }));
  };

  // Before anything is painted: an earlier value's evidence never shows under the next value's title.
  const askInitial = useEffectEvent(ask);
  // Closing turns this into "", which ask ignores, so the last question stays. Reopening with the
  // same query changes it back and asks again.
  const initialQuery = isOpen ? options.initialQuery : "";
  useLayoutEffect(() => askInitial(initialQuery), [initialQuery]);

  return {
    text,
    setText,
    ask,
    question,
    evaluation,
    topic: topic.status === "ready" ? topic.data : undefined,
    more: beside && more,
    topics: topics.status === "ready" ? topics.data : { conditions: [], medications: [] },
    condition,
    trials,
    openTrials: (chosen: string) => {
      evaluation.clear();
      setCondition(chosen);
    },
    closeTrials: () => setCondition(""),
  };
}

export type ConsensusMeter = ReturnType<typeof useConsensusMeter>;
