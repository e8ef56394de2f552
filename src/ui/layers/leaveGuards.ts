import { useEffectEvent, useLayoutEffect } from "react";
import { useWindowEvent } from "@/session/useWindowEvent";

export interface LeaveQuestion {
  title: string;
  text?: string;
  /** Names what will happen: "Discard recording", not "OK". */
  confirmLabel: string;
  /** Done in place of leaving, for what has to be brought to its end on this screen. */
  instead?: () => void;
}

/** An open question, and what waits for its answer. */
export interface AskedToLeave {
  question: LeaveQuestion;
  go: () => void;
}

/** One for each thing that would be lost; the last one that came is asked. */
let questions: LeaveQuestion[] = [];
let asked: AskedToLeave | undefined;
let onAsked = () => {};

function setAsked(next: AskedToLeave | undefined) {
  asked = next;
  onAsked();
}

/** For the one component that draws the question. */
export const openQuestion = () => asked;
export function watchQuestion(listener: () => void): () => void {
  onAsked = listener;
  return () => {
    onAsked = () => {};
  };
}

export const isGuarded = () => questions.length > 0;

/** Does at once what would lose nothing, and the rest only after the question. */
export function askToLeave(go: () => void): void {
  const question = questions.at(-1);
  if (question) setAsked({ question, go: question.instead ?? go });
  else go();
}

export function closeQuestion(answered: AskedToLeave): void {
  if (asked === answered) setAsked(undefined);
}

/** For a session that has ended: nothing on the screen can be kept any more. */
export function dropLeaveGuards(): void {
  questions = [];
  setAsked(undefined);
}

/**
 * Asks before something on the screen is lost: by every way out of the screen, and by what is called through
 * `askToLeave`. Before the page is closed or reloaded the browser asks, in its own words; without a question
 * of ours that is all.
 */
export function useLeaveGuard(active: boolean, question?: LeaveQuestion): void {
  useWindowEvent("beforeunload", (event) => event.preventDefault(), active);

  const { title, text, confirmLabel, instead } = question ?? {};
  const actInstead = useEffectEvent(() => instead?.());
  const staysHere = instead !== undefined;
  // Gone before the next screen does anything: it may lead on to another one at once.
  useLayoutEffect(() => {
    if (!active || !title || !confirmLabel) return;
    const own = { title, text, confirmLabel, instead: staysHere ? () => actInstead() : undefined };
    questions.push(own);
    return () => {
      questions = questions.filter((other) => other !== own);
      if (asked?.question === own) setAsked(undefined);
    };
  }, [active, title, text, confirmLabel, staysHere]);
}
