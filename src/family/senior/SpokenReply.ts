import { cleanForSpeech } from "./speechText";

interface Speaker {
  fetchSpeech: (sentence: string) => Promise<Blob | undefined>;
  playSentence: (sentence: string, audio?: Blob) => Promise<void>;
}

/** One reply, said sentence by sentence. Each one's audio is asked for at once, and played in its turn. */
export class SpokenReply {
  saidAnything = false;
  private played = Promise.resolve();

  constructor(
    /** Aborted when the reply is silenced or replaced. */
    readonly cancelled: AbortSignal,
    private readonly speaker: Speaker,
  ) {}

  say(text: string): void {
    const sentence = cleanForSpeech(text);
    if (!sentence || this.cancelled.aborted) return;
    this.saidAnything = true;
    const arriving = this.speaker.fetchSpeech(sentence);
    this.played = this.played.then(async () => {
      const audio = await arriving;
      if (!this.cancelled.aborted) await this.speaker.playSentence(sentence, audio);
    });
  }

  /** Ends when all that was said has been heard or dropped. */
  done(): Promise<void> {
    return this.played;
  }
}
