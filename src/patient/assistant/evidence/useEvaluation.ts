/*
 * Runs the streamed evaluation of a question and keeps its outcome together with the question it
 * belongs to. An effect starts a call for each new question object and aborts it when the next one
 * comes or the component goes. Lines of the stream are merged into the outcome one by one, until
 * the end takes the running mark away.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { type BackendAccess, RequestError } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { type ConsensusProgress, evaluateConsensus } from "./api";
import type { ConsensusResult, Question } from "./consensus";

interface Outcome {
  running: boolean;
  progress?: ConsensusProgress;
  result?: ConsensusResult;
  /** What the user is told; "" when nothing went wrong. */
  error: string;
}

const IDLE: Outcome = { running: false, error: "" };
const STARTED: Outcome = { running: true, error: "" };

/** Evaluates each new question. The one before is called off, and nothing of it shows under the new one. */
export function useEvaluation(access: BackendAccess, question: Question, purpose: string) {
  const { t, language } = useI18n();
  const [held, setHeld] = useState({ question, outcome: IDLE });
  // Compared by identity. In the render where a new question arrives, the held outcome is still
  // the old one, so the started state shows until the first report.
  const outcome = held.question === question ? held.outcome : STARTED;

  const change = (part: Partial<Outcome>) =>
    setHeld((now) => ({
      question,
      outcome: { ...(now.question === question ? now.outcome : STARTED), ...part },
    }));

  // As an effect event it reads the current language, purpose and access, yet a change of these
  // alone starts no new call.
  const evaluate = useEffectEvent(async (calling: AbortController) => {
    const { signal } = calling;
    let answered = false;
    const noConsensus = t("consensusmetermoda_no_se_pudo_obtener_el_consenso");
    const report = (part: Partial<Outcome>) => {
      if (signal.aborted) return;
      // Remembers whether a result or an error came, so that a stream that ends with neither still
      // gets a message.
      answered ||= Boolean(part.result ?? part.error);
      change(part);
    };
    try {
      await evaluateConsensus(
        { ...access, signal },
        { query: question.text, language, purpose },
        {
          onProgress: (progress) => report({ progress }),
          onResult: (result) => report({ result, error: "" }),
          onError: () => report({ error: noConsensus }),
        },
      );
      if (!answered) report({ error: noConsensus });
    } catch (error) {
      if (signal.aborted) return;
      // A status above 0 means that the backend replied, so its own detail is preferred. Anything
      // else, an unreadable line included, is told as a connection error.
      if (error instanceof RequestError && error.status > 0) {
        report({ error: error.detail ?? noConsensus });
      } else {
        console.error("The evaluation of the studies broke off:", error);
        report({ error: t("consensusmetermoda_error_de_conexion_al_consultar_pubmed") });
      }
    }
    report({ running: false, progress: undefined });
    // After a line that can't be read, the rest of the answer is still on its way.
    calling.abort();
  });

  useEffect(() => {
    if (question.number === 0) return;
    const calling = new AbortController();
    void evaluate(calling);
    return () => calling.abort();
  }, [question]);

  return {
    ...outcome,
    showError: (error: string) => change({ error }),
    clear: () => setHeld({ question, outcome: IDLE }),
  };
}
