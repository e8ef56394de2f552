import type { ComponentType } from "react";

export interface LeaveQuestion {
  title: string;
  text?: string;
  /** Names what will happen: "Discard recording", not "OK". */
  confirmLabel: string;
  /** Done in place of leaving, for what has to be brought to its end on this screen. */
  instead?: () => void;
}

/** It brings its own dialog, since the first screen has no use for one. */
export interface DrawnQuestion extends LeaveQuestion {
  Dialog: ComponentType<{ asked: AskedToLeave }>;
}

/** An open question, and what waits for its answer. */
export interface AskedToLeave {
  question: DrawnQuestion;
  go: () => void;
}

/** One for each thing that would be lost; the last one that came is asked. */
let questions: DrawnQuestion[] = [];
let asked: AskedToLeave | undefined;
let onAsked = () => {};
/** While the way goes on after its question: what it passes through asks no second one. */
let goesOn = false;
/** While the browser is led back to a guarded screen: a history entry made now would take the place of the screen's. */
let away = false;

export const isAway = () => away;
export function setAway(next: boolean): void {
  away = next;
}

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
  if (question && !goesOn) setAsked({ question, go: question.instead ?? go });
  else go();
}

/** Answers a function that takes the question away again. */
export function addQuestion(question: DrawnQuestion): () => void {
  questions.push(question);
  return () => {
    questions = questions.filter((other) => other !== question);
    if (asked?.question === question) setAsked(undefined);
  };
}

export function closeQuestion(answered: AskedToLeave, leaves: boolean): void {
  if (asked === answered) setAsked(undefined);
  if (!leaves) return;
  goesOn = true;
  try {
    answered.go();
  } finally {
    goesOn = false;
  }
}

/** For a session that has ended: nothing on the screen can be kept any more. */
export function dropLeaveGuards(): void {
  questions = [];
  setAsked(undefined);
}
