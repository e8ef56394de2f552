import { makeLoudness } from "../portrait/loudness";

/** Louder than this is a voice. */
const VOICE_LEVEL = 0.035;
const PAUSE_MS = 1500;
const PATIENCE_MS = 9000;
const LONGEST_MS = 30_000;
/** Where the microphone can't be measured. */
const FIXED_MS = 8000;

export interface VoiceDetection {
  /** Somebody has spoken. */
  heard: boolean;
  stop: () => void;
}

/** Calls `onEnd` when the person has finished speaking, never began, or goes on for too long. */
export function detectVoice(microphone: AnalyserNode | undefined, onEnd: () => void): VoiceDetection {
  const loudnessOf = makeLoudness();
  const start = performance.now();
  let lastVoice = start;
  let frame = 0;
  // On a timer: a hidden page draws no frames, and the microphone must not stay on.
  const limit = setTimeout(onEnd, microphone ? LONGEST_MS : FIXED_MS);
  const detection = {
    heard: !microphone,
    stop() {
      clearTimeout(limit);
      cancelAnimationFrame(frame);
    },
  };

  function listen(now: number) {
    if (loudnessOf(microphone!) > VOICE_LEVEL) {
      detection.heard = true;
      lastVoice = now;
    }
    if (now - lastVoice > (detection.heard ? PAUSE_MS : PATIENCE_MS)) onEnd();
    else frame = requestAnimationFrame(listen);
  }
  if (microphone) frame = requestAnimationFrame(listen);
  return detection;
}
