import type { Voice } from "../portrait/mouth";
import { buildMouthTimeline } from "../portrait/mouthTimeline";

interface Speaking {
  sentence: string;
  /** Silences it at once. */
  stop: AbortSignal;
  /** Tells what the portrait can follow. */
  onVoice: (voice: Voice) => void;
}

export function analyserOf(context: AudioContext, source: AudioNode): AnalyserNode {
  const analyser = new AnalyserNode(context, { fftSize: 1024 });
  source.connect(analyser);
  return analyser;
}

/** Waits until `start` says that it has ended, or until it is stopped. */
function sounding(stop: AbortSignal, silence: () => void, start: (ended: () => void) => void): Promise<void> {
  return new Promise<void>((resolve) => {
    function stopped() {
      silence();
      resolve();
    }
    stop.addEventListener("abort", stopped, { once: true });
    start(() => {
      stop.removeEventListener("abort", stopped);
      resolve();
    });
  });
}

/** Plays a sentence in the backend's voice. */
export async function playAudio(
  audio: Blob,
  context: AudioContext | undefined,
  { sentence, stop, onVoice }: Speaking,
) {
  const address = URL.createObjectURL(audio);
  const player = new Audio(address);
  // Led through a context that the browser holds back, the sound would be lost.
  const analyser =
    context?.state === "running" ? analyserOf(context, context.createMediaElementSource(player)) : undefined;
  analyser?.connect(analyser.context.destination);
  const progress = () => player.currentTime / player.duration || 0;
  onVoice(
    analyser
      ? { analyser, script: { timeline: buildMouthTimeline(sentence), progress } }
      : { speaking: true },
  );

  await sounding(
    stop,
    () => player.pause(),
    (ended) => {
      player.onended = ended;
      player.onerror = ended;
      player.play().catch(ended);
    },
  );
  analyser?.disconnect();
  URL.revokeObjectURL(address);
}

/** Says a sentence in the browser's own voice, where it has one. */
export async function synthesize(languageTag: string, { sentence, stop, onVoice }: Speaking) {
  if (!window.speechSynthesis) return;
  const utterance = new SpeechSynthesisUtterance(sentence);
  utterance.lang = languageTag;
  utterance.rate = 0.92;
  onVoice({ speaking: true });
  await sounding(
    stop,
    () => speechSynthesis.cancel(),
    (ended) => {
      utterance.onend = ended;
      utterance.onerror = ended;
      speechSynthesis.speak(utterance);
    },
  );
}
