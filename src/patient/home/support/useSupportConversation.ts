import { useEffect, useRef, useState } from "react";
import { ownAccess } from "@/core/request";
import { readTextStream } from "@/core/streams";
import { useI18n } from "@/i18n/useI18n";
import { useCurrent } from "@/session/useCurrent";
import { askSupport, type SupportTurn } from "./api";

export interface SupportMessage extends SupportTurn {
  /** Told here, and never sent. */
  isError?: boolean;
}

const newSessionId = () => `s_${Date.now().toString(36)}_${Math.random().toString(36).slice(2, 10)}`;

/** The talk with the support assistant. It goes on when the chat is opened again, as a new session there. */
export function useSupportConversation(isOpen: boolean) {
  const { t, language } = useI18n();
  const current = useCurrent(ownAccess());
  const [messages, setMessages] = useState<SupportMessage[]>(() => [
    { role: "assistant", content: t("support_greeting") },
  ]);
  const [state, setState] = useState<"idle" | "waiting" | "answering">("idle");
  const sessionId = useRef<string>(undefined);

  useEffect(() => {
    if (isOpen) sessionId.current = newSessionId();
  }, [isOpen]);

  async function ask(question: string) {
    const signal = current();
    const asked: SupportMessage[] = [
      ...messages.filter(({ isError }) => !isError),
      { role: "user", content: question },
    ];
    setMessages(asked);
    setState("waiting");
    let answer = "";
    const answered = () => (answer ? [...asked, { role: "assistant" as const, content: answer }] : asked);
    try {
      const response = await askSupport(
        { ...ownAccess(), signal },
        { messages: asked, language: language || "es", session_id: sessionId.current },
      );
      await readTextStream(response, (piece) => {
        if (signal.aborted) return;
        answer += piece;
        setState("answering");
        setMessages(answered());
      });
      if (!answer) throw new Error("The answer was empty");
    } catch (error) {
      if (signal.aborted) return;
      console.warn("Support gave no answer:", error);
      setMessages([...answered(), { role: "assistant", content: t("support_conn_retry"), isError: true }]);
    }
    setState("idle");
  }

  return { messages, busy: state !== "idle", waiting: state === "waiting", ask };
}
