const SILENT = 0.001;

export function newAudioContext(): AudioContext | undefined {
  const Context =
    window.AudioContext ?? (window as { webkitAudioContext?: typeof AudioContext }).webkitAudioContext;
  return Context && new Context();
}

interface Note {
  /** Seconds from now. */
  from: number;
  until: number;
  volume: number;
  /** Hertz; a second number is where the pitch slides to. */
  voices: [start: number, end?: number][];
}

function play(context: AudioContext, { from, until, volume, voices }: Note) {
  const now = context.currentTime;
  const loudness = context.createGain();
  loudness.gain.setValueAtTime(volume, now + from);
  loudness.gain.exponentialRampToValueAtTime(SILENT, now + until);
  loudness.connect(context.destination);
  for (const [start, end] of voices) {
    const voice = context.createOscillator();
    voice.frequency.setValueAtTime(start, now + from);
    if (end) voice.frequency.exponentialRampToValueAtTime(end, now + until);
    voice.connect(loudness);
    voice.start(now + from);
    voice.stop(now + until);
  }
}

/** Rings without a sound file. Where the browser has no audio, or holds it back, a call is silent. */
class RingTonePlayer {
  private context?: AudioContext;
  private timer?: ReturnType<typeof setInterval>;

  initContext(): void {
    this.context ??= newAudioContext();
    if (this.context?.state === "suspended") this.context.resume().catch(() => {});
  }

  playOutgoingRing(): void {
    this.ring(3500, "Error playing outgoing tone:", [
      { from: 0, until: 1.8, volume: 0.12, voices: [[440], [480]] },
    ]);
  }

  playIncomingRing(): void {
    this.ring(2500, "Error playing incoming ringtone:", [
      { from: 0, until: 0.35, volume: 0.18, voices: [[480, 520]] },
      { from: 0.45, until: 0.8, volume: 0.18, voices: [[520, 660]] },
    ]);
  }

  /** The tone that sounds dies away by itself. */
  stop(): void {
    clearInterval(this.timer);
  }

  private ring(every: number, trace: string, notes: Note[]): void {
    this.stop();
    this.initContext();
    const { context } = this;
    if (!context) return;
    const tone = () => {
      try {
        for (const note of notes) play(context, note);
      } catch (error) {
        console.warn(trace, error);
      }
    };
    tone();
    this.timer = setInterval(() => {
      // A held-back context's time stands still: its tones would pile up and sound all at once.
      if (context.state === "running") tone();
    }, every);
  }
}

export const ringTones = new RingTonePlayer();
