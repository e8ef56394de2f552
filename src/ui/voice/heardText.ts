import type { SpeechResults } from "./useSpeechRecognition";

export function joinHeard(base: string, heard: string): string {
  return [base.trim(), heard.trim()].filter(Boolean).join(" ");
}

/** Whether a piece says again everything heard before it: "no hay" does so after "no", "normal" does not. */
function repeats(heard: string, piece: string): boolean {
  const goesOn = piece.slice(heard.length);
  return piece.toLowerCase().startsWith(heard.toLowerCase()) && !/^[\p{L}\p{M}\p{N}]/u.test(goesOn);
}

/** What one run has heard so far. On some phones every result begins with all the earlier ones. */
export function heardText(results: SpeechResults["results"]): string {
  return Array.from(results, (result) => result[0].transcript.trim()).reduce(
    (heard, piece) => (piece && repeats(heard, piece) ? piece : joinHeard(heard, piece)),
    "",
  );
}
