import { useEffect, useEffectEvent, useRef, useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useRecorder } from "@/ui/voice/useRecorder";
import { useIsInCall } from "../calls/livingCalls";
import { Conversation, type ConversationView } from "./Conversation";

/** A conversation that begins with the greeting and lasts as long as its screen. */
export function useConversation(access: BackendAccess, greeting: string) {
  const i18n = useI18n();
  const recorder = useRecorder();
  const [view, setView] = useState<ConversationView>({ phase: "idle" });
  const conversation = useRef<Conversation>(undefined);
  const around = useEffectEvent(() => ({ ...i18n, access, recorder }));
  const greet = useEffectEvent((begun: Conversation) => void begun.speakText(greeting));

  useEffect(() => {
    const begun = new Conversation(
      () => around(),
      (change) => setView((now) => ({ ...now, ...change })),
    );
    conversation.current = begun;
    greet(begun);
    return () => begun.close();
  }, []);

  // It would listen to the call, and speak into it.
  const inCall = useIsInCall();
  useEffect(() => {
    if (inCall) conversation.current?.rest();
  }, [inCall]);

  /** The one button: it ends what is going on, or begins to listen. */
  function press() {
    if (view.phase === "listening") void conversation.current?.stopRecording();
    else if (view.phase === "speaking") conversation.current?.stopSpeaking();
    else void conversation.current?.startListening();
    conversation.current?.allowSound();
  }
  return { ...view, press };
}
