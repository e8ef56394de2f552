import { useEffect, useEffectEvent, useRef, useState } from "react";
import type { TextKey, Translate } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { type CallRecorder, RecordingError, startCallRecording } from "./callRecorder";

const METER_MS = 300;

function wordsFor(error: unknown, t: Translate, otherwise: TextKey): string {
  if (error instanceof RecordingError) return t(error.key);
  return (error instanceof Error && error.message) || t(otherwise);
}

/** The recording of one call. It has no stop of its own: it ends with the call, and so with its component. */
export function useCallRecording(onRecorded: (audio: Blob) => void) {
  const { t } = useI18n();
  const [stage, setStage] = useState<"idle" | "starting" | "recording">("idle");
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

  const handOver = useEffectEvent(async () => {
    starting.current?.abort();
    const audio = await recorder.current?.stopCallRecorder();
    if (audio) onRecorded(audio);
  });
  useEffect(() => () => void handOver(), []);

  return { stage, recordingError, audioDetected, start };
}

export type CallRecording = ReturnType<typeof useCallRecording>;
