import type { SpeechResults } from "./useSpeechRecognition";

export function joinHeard(base: string, heard: string): string {
  return [base.trim(), heard.trim()].filter(Boolean).join(" ");
}

/** Whether a piece says again everything heard before it: "no hay" does so after "no", "normal" does not. */
function repeats(heard: string, piece: string): boolean {
  const goesOn = piece.slice(heard.length);
  return piece.toLowerCase().startsWith(heard.toLowerCase()) && !/^[\p{L}\p{M}\p{N}]/u.test(goesOn);
}

/**
 * What one run had heard at the end of each finished phrase, and last all that it has heard so far.
 * On some phones every result begins with all the earlier ones.
 */
export function heardSteps(results: SpeechResults["results"]): string[] {
  const steps: string[] = [];
  let heard = "";
  let finished = false;
  for (const result of Array.from(results)) {
    const piece = result[0].transcript.trim();
    const again = piece && repeats(heard, piece);
    if (finished && !again) steps.push(heard);
    heard = again ? piece : joinHeard(heard, piece);
    finished = result.isFinal;
  }
  return [...steps, heard];
}

export const heardText = (results: SpeechResults["results"]) => heardSteps(results).at(-1) ?? "";

/** What may stand between a step and the next word. The comma of "7,5" may not. */
const GAP = /^[.,;:!?]*(\s+|$)/;

/**
 * What is new since the `earlier` steps, and those of them that still stand. A phrase that the recogniser has
 * reworded counts as new from its beginning: a word twice is better than a word lost.
 */
export function heardSince(earlier: readonly string[], heard: string) {
  const standing = earlier.filter((step) => repeats(step, heard) && GAP.test(heard.slice(step.length)));
  return { standing, added: heard.slice(standing.at(-1)?.length).replace(GAP, "") };
}
