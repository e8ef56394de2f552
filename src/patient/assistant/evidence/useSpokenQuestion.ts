import { useEffect, useEffectEvent, useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useCurrent } from "@/session/useCurrent";
import { useRecorder } from "@/ui/voice/useRecorder";
import { transcribeQuestion } from "./consensusRequests";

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
  const current = useCurrent(access);
  const [transcribing, setTranscribing] = useState(false);
  const recording = recorder.state === "recording";

  const finish = async () => {
    const signal = current();
    const recorded = await recorder.stop();
    if (!recorded || signal.aborted) return;
    setTranscribing(true);
    const text = await transcribeQuestion(access, recorded, language, signal).catch(() => "");
    if (signal.aborted) return;
    setTranscribing(false);
    if (text.trim()) onText(text);
    else onError(t("pcons_mic_error"));
  };

  const finishInTime = useEffectEvent(finish);
  useEffect(() => {
    if (!recording) return;
    const timer = window.setTimeout(() => void finishInTime(), LONGEST_MS);
    return () => window.clearTimeout(timer);
  }, [recording]);

  const toggle = async () => {
    if (recording) return finish();
    onError("");
    await recorder.start().catch(() => onError(t("pcons_mic_denied")));
  };

  return { recording, transcribing, toggle };
}
