import type { BackendAccess } from "@/core/request";
import { readTextStream } from "@/core/streams";
import { inOneLine } from "@/core/text";
import { type AssistantChatRequest, askAssistant } from "@/health/assistant";
import type { TextKey } from "@/i18n/lookup";
import type { I18n } from "@/i18n/useI18n";
import type { useRecorder } from "@/ui/voice/useRecorder";
import type { Voice } from "../portrait/mouth";
import { fetchSpeech, transcribeRecording } from "./api";
import { SpokenReply } from "./SpokenReply";
import { analyserOf, SentencePlayer, synthesize } from "./sound";
import { splitSentences } from "./speechText";
import { detectVoice, type VoiceDetection } from "./voiceDetection";

type VoicePhase = "idle" | "listening" | "thinking" | "speaking";

/** What the screen shows of a conversation. */
export interface ConversationView {
  phase: VoicePhase;
  heard?: string;
  /** The sentences of the current reply that have begun to sound. */
  reply?: string;
  error?: TextKey;
  voice?: Voice;
}

interface Surroundings extends Pick<I18n, "t" | "language" | "languageTag" | "country"> {
  access: BackendAccess;
  recorder: Pick<ReturnType<typeof useRecorder>, "start" | "stop" | "cancel">;
}

const REMEMBERED_TURNS = 10;
/** Fewer bytes than this hold no word. */
const SMALLEST_RECORDING = 2000;

/** One hands-free conversation, from its greeting until `close`: it listens, asks, speaks, and listens again. */
export class Conversation {
  private readonly life = new AbortController();
  /** What goes on now, from listening until the answer has been heard. */
  private turn = new AbortController();
  private history: AssistantChatRequest["messages"] = [];
  private sessionId?: string;
  private context?: AudioContext;
  private readonly player = new SentencePlayer();
  private awaitsMicrophone = false;
  /** `auto`: it began by itself, so silence is no reason to complain. */
  private listening?: { detection: VoiceDetection; auto: boolean };

  constructor(
    private readonly around: () => Surroundings,
    private readonly onChange: (change: Partial<ConversationView>) => void,
  ) {
    // Made within the press that opened the conversation, it is allowed to sound.
    this.allowSound();
  }

  /** To be called within a press: what sounds later, after an answer has come, goes through what it unlocks. */
  allowSound(): void {
    this.audioContext();
    this.player.unlock();
  }

  close(): void {
    this.life.abort();
    this.rest();
    void this.context?.close();
  }

  /** Neither speaks nor listens any more until the next press. What was being recorded is dropped. */
  rest(): void {
    this.listening?.detection.stop();
    this.listening = undefined;
    this.around().recorder.cancel();
    this.stopSpeaking();
  }

  async speakText(text: string, listenAfterwards = true): Promise<void> {
    if (this.life.signal.aborted) return;
    const reply = this.beginReply();
    for (const sentence of splitSentences(text, true).sentences) reply.say(sentence);
    await this.finishReply(reply, listenAfterwards);
  }

  stopSpeaking(): void {
    this.turn.abort();
    this.show({ phase: "idle", voice: undefined });
  }

  async startListening(auto = false): Promise<void> {
    if (this.life.signal.aborted || this.awaitsMicrophone || this.listening) return;
    this.stopSpeaking();
    this.turn = new AbortController();
    // What has just gone wrong is still to be read while the microphone opens by itself.
    if (!auto) this.show({ error: undefined });
    this.awaitsMicrophone = true;
    try {
      const stream = await this.around().recorder.start({
        audio: { echoCancellation: true, noiseSuppression: true },
      });
      if (!stream) return;
      const context = this.audioContext();
      const microphone = context && analyserOf(context, context.createMediaStreamSource(stream));
      this.listening = { auto, detection: detectVoice(microphone, () => void this.stopRecording()) };
      this.show({ phase: "listening" });
    } catch {
      this.around().recorder.cancel();
      this.show({ error: "senior_voice_no_mic" });
    } finally {
      this.awaitsMicrophone = false;
    }
  }

  /** Ends the person's turn with what was recorded. */
  async stopRecording(): Promise<void> {
    if (!this.listening) return;
    const { detection, auto } = this.listening;
    this.listening = undefined;
    detection.stop();
    const { recorder, language, t } = this.around();
    const { signal } = this.turn;
    const recording = await recorder.stop();
    if (signal.aborted) return;
    if (!detection.heard || !recording || recording.size < SMALLEST_RECORDING) {
      return this.show({ phase: "idle", ...(!auto && { error: "senior_voice_not_heard" }) });
    }

    this.show({ phase: "thinking", error: undefined });
    const heard = await transcribeRecording(this.access(signal), recording, language).catch(() => undefined);
    if (signal.aborted) return;
    if (heard === undefined) return this.show({ phase: "idle", error: "senior_voice_error" });
    if (!heard) return this.speakText(t("senior_voice_repeat"));
    this.show({ heard });
    await this.askAssistant(heard);
  }

  private async askAssistant(question: string): Promise<void> {
    const { language, country, t } = this.around();
    this.remember("user", question);
    const reply = this.beginReply();
    let answer = "";
    let unsaid = "";
    const take = (piece: string, final = false) => {
      const { sentences, rest } = splitSentences(unsaid + piece, final);
      answer += piece;
      unsaid = rest;
      for (const sentence of sentences) reply.say(sentence);
    };

    try {
      const asked = {
        messages: this.history,
        language,
        country: country || undefined,
        session_id: this.sessionId,
        spoken: true,
      };
      const response = await askAssistant(this.access(), asked);
      if (!response.body) throw new TypeError("The answer has no text");
      this.sessionId = response.headers.get("X-Session-ID") ?? this.sessionId;
      await readTextStream(response, take);
      take("", true);
      this.remember("assistant", answer);
    } catch {
      // Whoever has silenced this answer is not interrupted by its failure.
      if (reply.cancelled.aborted) return;
      this.show({ error: "senior_voice_error" });
      // What has arrived is heard first. Without its end it must not pass for the whole answer.
      await reply.done();
      if (reply.cancelled.aborted) return;
      return this.speakText(t("senior_voice_error"), Boolean(answer));
    }
    await this.finishReply(reply, true);
  }

  private beginReply(): SpokenReply {
    this.turn.abort();
    this.turn = new AbortController();
    const stop = this.turn.signal;
    const { language, languageTag } = this.around();
    const spoken: string[] = [];
    this.show({ phase: "thinking", reply: undefined, voice: undefined });

    return new SpokenReply(stop, {
      fetchSpeech: (sentence, callOff) => fetchSpeech(this.access(callOff), sentence, language),
      playSentence: async (sentence, audio) => {
        spoken.push(sentence);
        this.show({ phase: "speaking", reply: inOneLine(spoken.join("\n")) });
        const speaking = { sentence, stop, onVoice: (voice: Voice) => this.show({ voice }) };
        const played = audio && (await this.player.play(audio, this.audioContext(), speaking));
        if (!played && !stop.aborted) await synthesize(languageTag, speaking);
        if (!stop.aborted) this.show({ voice: undefined });
      },
    });
  }

  private async finishReply(reply: SpokenReply, listenAfterwards: boolean): Promise<void> {
    await reply.done();
    if (reply.cancelled.aborted) return;
    this.show({ phase: "idle" });
    if (listenAfterwards && reply.saidAnything) await this.startListening(true);
  }

  private remember(role: "user" | "assistant", content: string): void {
    this.history = [...this.history, { role, content }].slice(-REMEMBERED_TURNS);
  }

  private audioContext(): AudioContext | undefined {
    this.context ??= window.AudioContext && new AudioContext();
    if (this.context?.state === "suspended") this.context.resume().catch(() => {});
    return this.context;
  }

  private access(signal = this.life.signal): BackendAccess {
    return { ...this.around().access, signal };
  }

  private show(change: Partial<ConversationView>): void {
    if (!this.life.signal.aborted) this.onChange(change);
  }
}
