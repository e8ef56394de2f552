/*
 * Turns a spoken question into text for the caller, who decides what to do with it. The toggle
 * starts the recorder or, while it records, stops it and sends the recording to be transcribed.
 * The time limit ends a recording by the same path.
 */
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useDelay } from "@/session/useDelay";
import { useRecorder } from "@/ui/voice/useRecorder";
import { transcribeQuestion } from "./api";

const LONGEST_MS = 45_000;

interface SpokenQuestionOptions {
  onText: (text: string) => void;
  /** Also called with "" when a new recording makes an earlier message out of date. */
  onError: (message: string) => void;
}

/** Records a question and has it written down. It is never sent by itself. */
export function useSpokenQuestion(access: BackendAccess, { onText, onError }: SpokenQuestionOptions) {
  const { t, language } = useI18n();
  const recorder = useRecorder();
  const recording = recorder.state === "recording";
  // Three endings: text with words goes to onText, blank text gives the microphone message, and
  // undefined, as when there was no recording to send, says nothing.
  const transcription = useAction(
    access,
    async (access) => {
      const recorded = await recorder.stop();
      return recorded && transcribeQuestion(access, recorded, language);
    },
    {
      repeat: "replace",
      failure: () => "",
      onFailed: () => onError(t("pcons_mic_error")),
      onDone: (text) => {
        if (text?.trim()) onText(text);
        else if (text !== undefined) onError(t("pcons_mic_error"));
      },
    },
  );
  const finish = transcription.run;

  useDelay(recording, LONGEST_MS, finish);

  const toggle = async () => {
    // Finishing leaves the earlier message alone; only a new start clears it.
    if (recording) return finish();
    onError("");
    await recorder.start().catch(() => onError(t("pcons_mic_denied")));
  };

  return { recording, transcribing: transcription.busy, toggle };
}
