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

/**
 * The one player of a conversation, for all its sentences in the backend's voice: Safari lets a player sound by
 * itself only after a press has touched it.
 */
export class SentencePlayer {
  private readonly player = new Audio();
  private analyser?: AnalyserNode;

  /** To be called within a press, while nothing has to sound. */
  unlock(): void {
    this.player.load();
  }

  /** Answers whether the sentence could be played to its end. */
  async play(
    audio: Blob,
    context: AudioContext | undefined,
    { sentence, stop, onVoice }: Speaking,
  ): Promise<boolean> {
    const { player } = this;
    // Led through a context that the browser holds back, the sound would be lost.
    if (context?.state === "running") this.analyser ??= this.leadThrough(context);
    else if (this.analyser) return false;
    const progress = () => player.currentTime / player.duration || 0;
    onVoice(
      this.analyser
        ? { analyser: this.analyser, script: { timeline: buildMouthTimeline(sentence), progress } }
        : { speaking: true },
    );

    const address = URL.createObjectURL(audio);
    player.src = address;
    let played = false;
    await sounding(
      stop,
      () => player.pause(),
      (ended) => {
        player.onended = () => {
          played = true;
          ended();
        };
        player.onerror = ended;
        player.play().catch(ended);
      },
    );
    player.removeAttribute("src");
    URL.revokeObjectURL(address);
    return played;
  }

  private leadThrough(context: AudioContext): AnalyserNode {
    const analyser = analyserOf(context, context.createMediaElementSource(this.player));
    analyser.connect(context.destination);
    return analyser;
  }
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
