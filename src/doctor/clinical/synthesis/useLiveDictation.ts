import { useEffect, useEffectEvent, useState } from "react";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { release, useRecorder } from "@/ui/voice/useRecorder";
import { dictationAddress, openDictationLine } from "./dictationLine";

export type LiveDictation = ReturnType<typeof useLiveDictation>;

/** Formats whose pieces can be sent while the recording goes on. */
const TYPES = ["audio/webm;codecs=opus", "audio/webm", "audio/ogg"];

const canStream = () => TYPES.some((type) => window.MediaRecorder?.isTypeSupported(type));

/** Has the backend write down what is said, while it is being said. */
export function useLiveDictation(apiUrl: string, onText: (text: string) => void) {
  const { language } = useI18n();
  const { state, start, cancel } = useRecorder();
  /** Where the dictation under way goes, from the press until it ends. */
  const [address, setAddress] = useState<string>();
  const [error, setError] = useState<TextKey>();
  const write = useEffectEvent(onText);

  useEffect(() => {
    if (!address) return;
    let isOver = false;
    let hangUp = () => {};

    function end(failure?: TextKey) {
      if (isOver) return;
      setAddress(undefined);
      if (failure) setError(failure);
    }

    function connect(stream: MediaStream) {
      if (isOver) return release(stream);
      hangUp = () => release(stream);
      // Unplugged, or taken by a telephone call: the button must not go on saying that it listens.
      stream.getAudioTracks()[0]?.addEventListener("ended", () => end("microphone_permission_denied"));
      const line = openDictationLine(address!, {
        onReady: () =>
          start({ stream, types: TYPES, slice: 250, onPiece: line.send }).catch(() =>
            end("microphone_permission_denied"),
          ),
        onText: write,
        onEnd: (lost) => end(lost ? "srch_ws_lost" : undefined),
      });
      hangUp = () => {
        cancel();
        release(stream);
        line.close();
      };
    }

    const microphone = async () => navigator.mediaDevices.getUserMedia({ audio: true });
    microphone()
      .then(connect, () => end("microphone_permission_denied"))
      .catch(() => end("srch_ws_lost"));
    return () => {
      isOver = true;
      hangUp();
    };
  }, [address, start, cancel]);

  function toggleLiveDictation() {
    if (address) return setAddress(undefined);
    if (!canStream()) return setError("browser_not_support_voice_recognition");
    setError(undefined);
    onText("");
    setAddress(dictationAddress(apiUrl, language));
  }

  const listening = state === "recording";
  return { listening, connecting: Boolean(address) && !listening, error, toggleLiveDictation };
}
