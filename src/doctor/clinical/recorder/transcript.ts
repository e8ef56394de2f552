import type { SpeechResults } from "@/ui/voice/useSpeechRecognition";

export const SPEAKER_NAMES = { doctor: "tx_doctor", patient: "tx_patient" } as const;
export type Speaker = keyof typeof SPEAKER_NAMES;

/** A line of the live transcript. */
export interface TranscriptSegment {
  id: string;
  /** Seconds of recording when it arrived. */
  at: number;
  speaker: Speaker;
  text: string;
}

/** The languages that can be transcribed live, with the recogniser's locale. */
export const TranscriptLanguages = { es: "es-ES", en: "en-US", fr: "fr-FR", ar: "ar-SA" };
export type TranscriptLanguage = keyof typeof TranscriptLanguages;

export const transcriptLanguageOf = (language: string) =>
  Object.hasOwn(TranscriptLanguages, language) ? (language as TranscriptLanguage) : "es";

/** What is new in an event of the recogniser: settled lines, and words that may still change. */
export function readResults(
  { results, resultIndex }: SpeechResults,
  now: Pick<TranscriptSegment, "at" | "speaker">,
) {
  const heard = Array.from(results, (result, place) => ({
    id: `${Date.now()}-${place}`,
    text: result[0].transcript.trim(),
    isFinal: result.isFinal,
  }))
    .slice(resultIndex)
    .filter(({ text }) => text);
  return {
    lines: heard
      .filter(({ isFinal }) => isFinal)
      .map(({ id, text }): TranscriptSegment => ({ id, ...now, text })),
    interim: heard.flatMap(({ isFinal, text }) => (isFinal ? [] : text)).join(" "),
  };
}
