import { formOf, namedFile } from "@/core/formData";
import { type BackendAccess, listOf, request, requestJson } from "@/core/request";
import { parseAnswer, readLines } from "@/core/streams";
import { twoLetterLanguage } from "@/i18n/language";
import type { GlossaryEntry } from "../analysis/glossary";
import type {
  ClinicalTrialList,
  ConsensusMoreAnswer,
  ConsensusResult,
  ConsensusTopics,
  Question,
} from "./consensus";

export interface ConsensusProgress {
  stage: string;
  /** The studies that the stage works on. */
  count?: number;
}

interface EvaluationEvents {
  onProgress: (progress: ConsensusProgress) => void;
  onResult: (result: ConsensusResult) => void;
  /** The backend gave something up; more may still follow. */
  onError: () => void;
}

type EvaluationLine = Partial<ConsensusProgress> & { result?: ConsensusResult; error?: unknown };

interface ConsensusQuestion {
  query: string;
  language: string;
  purpose: string;
}

/** Evaluates a question and reports while it goes. A line that can't be read ends it with an error. */
export async function evaluateConsensus(
  access: BackendAccess,
  question: ConsensusQuestion,
  { onProgress, onResult, onError }: EvaluationEvents,
): Promise<void> {
  const answer = await request(access, "/api/consensus/evaluate-stream", {
    method: "POST",
    json: question,
  });
  await readLines(answer, (text) => {
    const line = parseAnswer<EvaluationLine | undefined>(text);
    if (line?.stage) onProgress({ stage: line.stage, count: line.count });
    else if (line?.result) onResult(line.result);
    else if (line?.error) onError();
  });
}

/** Writes down a spoken question; empty when nothing was understood. */
export async function transcribeQuestion(
  access: BackendAccess,
  recording: Blob,
  language: string,
): Promise<string> {
  const body = formOf({ file: namedFile(recording, "pregunta.webm"), language: twoLetterLanguage(language) });
  const answer = await requestJson<{ text?: string } | undefined>(access, "/api/consensus/dictate", {
    method: "POST",
    body,
  });
  return answer?.text ?? "";
}

/** The conditions and medicines that the patient has written down. */
export async function listTopics(access: BackendAccess): Promise<ConsensusTopics> {
  const answer = await requestJson<Partial<ConsensusTopics>>(access, "/api/consensus/my-topics");
  return { conditions: listOf(answer?.conditions), medications: listOf(answer?.medications) };
}

/** The AI words these answers. */
function ask<T>(access: BackendAccess, path: string, query: Record<string, string>, language: string) {
  return requestJson<T | undefined>(access, path, {
    query: { ...query, lang: twoLetterLanguage(language) },
    unhurried: true,
  });
}

/** Recent findings on a question, and trials that look for participants. */
export async function getMore(access: BackendAccess, question: Question, language: string) {
  const answer = await ask<ConsensusMoreAnswer>(
    access,
    "/api/consensus/more",
    { q: question.text },
    language,
  );
  return {
    news: listOf(answer?.news?.points),
    trials: { ...answer?.trials, trials: listOf(answer?.trials?.trials) },
  };
}

export async function listTrials(
  access: BackendAccess,
  condition: string,
  language: string,
): Promise<ClinicalTrialList> {
  const answer = await ask<ClinicalTrialList>(access, "/api/consensus/trials", { condition }, language);
  return { ...answer, trials: listOf(answer?.trials) };
}

/** What the thing asked about is, in plain words. */
export async function defineTopic(access: BackendAccess, question: Question, language: string) {
  const answer = await ask<{ topic?: GlossaryEntry }>(
    access,
    "/api/glossary/topic",
    { q: question.text },
    language,
  );
  return answer?.topic;
}
