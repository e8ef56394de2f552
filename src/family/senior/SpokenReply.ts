import { cleanForSpeech } from "./speechText";

/** Nobody waits in silence for longer than this. */
const LONGEST_SILENCE_MS = 10_000;

interface Speaker {
  /** A sentence in the backend's voice; nothing when it fails or is called off. */
  fetchSpeech: (sentence: string, callOff: AbortSignal) => Promise<Blob | undefined>;
  /** Without audio the browser's voice speaks. */
  playSentence: (sentence: string, audio?: Blob) => Promise<void>;
}

/** One reply, said sentence by sentence. Each one's audio is asked for at once, and played in its turn. */
export class SpokenReply {
  saidAnything = false;
  private played = Promise.resolve();
  /** Called off for the rest of the reply once it has kept somebody waiting for too long. */
  private readonly backendVoice = new AbortController();

  constructor(
    /** Aborted when the reply is silenced or replaced. */
    readonly cancelled: AbortSignal,
    private readonly speaker: Speaker,
  ) {
    cancelled.addEventListener("abort", () => this.backendVoice.abort(), { once: true });
  }

  say(text: string): void {
    const sentence = cleanForSpeech(text);
    if (!sentence || this.cancelled.aborted) return;
    this.saidAnything = true;
    const { signal } = this.backendVoice;
    const arriving = this.speaker.fetchSpeech(sentence, signal);
    this.played = this.played.then(async () => {
      // Only now does somebody wait for it: what was asked for early has had the time of the sentences before it.
      const limit = setTimeout(() => this.backendVoice.abort(), LONGEST_SILENCE_MS);
      const audio = await arriving;
      clearTimeout(limit);
      if (this.cancelled.aborted) return;
      await this.speaker.playSentence(sentence, signal.aborted ? undefined : audio);
    });
  }

  /** Ends when all that was said has been heard or dropped. */
  done(): Promise<void> {
    return this.played;
  }
}
