import { useState } from "react";
import { isIosDevice } from "@/core/device";
import { notify } from "@/core/notify";
import { useI18n } from "@/i18n/useI18n";
import { useSpeechRecognition } from "@/ui/voice/useSpeechRecognition";
import {
  readResults,
  type Speaker,
  TranscriptLanguages,
  type TranscriptSegment,
  transcriptLanguageOf,
} from "./transcript";

export type LiveTranscript = ReturnType<typeof useLiveTranscript>;

/** What the platform's recogniser hears during a recording that has run for so many seconds. */
export function useLiveTranscript(seconds: number) {
  const i18n = useI18n();
  const [language, setLanguage] = useState(transcriptLanguageOf(i18n.language));
  const [speaker, setSpeaker] = useState<Speaker>("doctor");
  const [segments, setSegments] = useState<TranscriptSegment[]>([]);
  const [interim, setInterim] = useState("");

  const recogniser = useSpeechRecognition({
    locale: TranscriptLanguages[language],
    continuous: true,
    unattended: true,
    onResults: (heard) => {
      const { lines, interim } = readResults(heard, { at: seconds, speaker });
      setSegments((earlier) => [...earlier, ...lines]);
      setInterim(interim);
    },
    onRunEnd: () => setInterim(""),
    onDenied: () => notify(i18n.t("scribe_mic_denied"), "error"),
  });

  return {
    language,
    setLanguage,
    speaker,
    setSpeaker,
    segments,
    interim,
    flipSpeaker: (line: TranscriptSegment) =>
      setSegments((all) =>
        all.map((one) =>
          one === line ? { ...one, speaker: one.speaker === "doctor" ? "patient" : "doctor" } : one,
        ),
      ),
    /** False where nothing can be transcribed live. On an iPhone or iPad the recogniser would take the recorder's microphone. */
    start: () => !isIosDevice() && recogniser.start(),
    /** The sentence being said may still arrive. */
    stop() {
      recogniser.stop();
      setInterim("");
    },
    clear() {
      recogniser.abort();
      setSegments([]);
      setInterim("");
    },
  };
}
