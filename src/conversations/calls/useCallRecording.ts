import { useEffect, useEffectEvent, useRef, useState } from "react";
import { notify } from "@/core/notify";
import { RequestError } from "@/core/request";
import type { TextKey, Translate } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { failureText } from "@/session/failureText";
import { type CallRecorder, RecordingError, startCallRecording } from "./callRecorder";

const METER_MS = 300;

export interface RecordingHost {
  onProcessRecording: (recording: Blob) => Promise<void>;
  onEnd: () => void;
  /** A recording is handed over when its call ends, but not when the whole screen is left. */
  isScreenOpen: () => boolean;
}

function wordsFor(error: unknown, t: Translate, otherwise: TextKey): string {
  if (error instanceof RecordingError) return t(error.key);
  if (error instanceof RequestError) return failureText(error, t, otherwise);
  return (error instanceof Error && error.message) || t(otherwise);
}

/** The recording of one call. It has no stop of its own: it ends with the call, and so with its component. */
export function useCallRecording({ onProcessRecording, onEnd, isScreenOpen }: RecordingHost) {
  const { t } = useI18n();
  const [stage, setStage] = useState<"idle" | "starting" | "recording" | "processing">("idle");
  const [recordingError, setRecordingError] = useState("");
  const [audioDetected, setAudioDetected] = useState(false);
  const starting = useRef<AbortController>(undefined);
  const recorder = useRef<CallRecorder>(undefined);

  useEffect(() => {
    if (stage !== "recording") return;
    const meter = setInterval(() => setAudioDetected(recorder.current?.hearsVoice() ?? false), METER_MS);
    return () => clearInterval(meter);
  }, [stage]);

  async function start() {
    starting.current = new AbortController();
    setRecordingError("");
    setStage("starting");
    try {
      recorder.current = await startCallRecording(starting.current.signal, (error) =>
        setRecordingError(wordsFor(error, t, "mchat_err_capture_failed")),
      );
      setStage("recording");
    } catch (error) {
      setRecordingError(wordsFor(error, t, "mchat_err_rec_start"));
      setStage("idle");
    }
  }

  /** Whoever comes second finds no recorder: nothing is uploaded twice. Answers whether something was sent. */
  async function handOver(trace: string, failure: TextKey) {
    starting.current?.abort();
    const running = recorder.current;
    recorder.current = undefined;
    const recording = await running?.stopCallRecorder();
    if (!recording || !isScreenOpen()) return false;
    try {
      await onProcessRecording(recording);
      return true;
    } catch (error) {
      console.warn(trace, error);
      notify(wordsFor(error, t, failure));
      return false;
    }
  }

  async function finishCallRecording() {
    if (recorder.current) {
      setStage("processing");
      const sent = await handOver("[VideoCall] Error procesando la grabación:", "mchat_err_rec_process");
      if (sent) notify(t("mchat_rec_sent_report"));
    }
    onEnd();
  }

  const endFromElsewhere = useEffectEvent(() =>
    handOver("[VideoCall] Error guardando grabación al finalizar la llamada:", "mchat_err_rec_save"),
  );
  useEffect(() => () => void endFromElsewhere(), []);

  return { stage, recordingError, audioDetected, start, finishCallRecording };
}

export type CallRecording = ReturnType<typeof useCallRecording>;
