import { useEffect } from "react";
import type { Translate } from "@/i18n/lookup";
import type { GrowingText } from "@/ui/text/growingText";
import type { AssistantMessage } from "./conversation";
import { type StoredConversation, storeConversation } from "./storedConversation";

export interface OpenConversation extends StoredConversation {
  /** The words of the last message, while they are arriving. */
  answer?: GrowingText;
  /** What tells, after a reload, that the rest of these words never came. */
  cut?: AssistantMessage;
}

/** A question's files are lost with the page, and without them a retry would ask about something else. */
const withoutFiles = (messages: AssistantMessage[], t: Translate) =>
  messages.map(
    (message): AssistantMessage =>
      message.retryFiles ? { type: "ai", isError: true, text: t("conn_error") } : message,
  );

/** Keeps the conversation for a reload of this tab. While an answer arrives, the copy lags up to a second. */
export function useStoredCopy({ id, messages, answer, cut }: OpenConversation, t: Translate) {
  useEffect(() => {
    const store = () => {
      const asked = answer ? messages.slice(0, -1) : messages;
      const arrived = answer?.text ? [{ ...messages.at(-1), text: answer.text }, ...(cut ? [cut] : [])] : [];
      storeConversation({ id, messages: withoutFiles([...asked, ...arrived], t) });
    };
    store();
    if (!answer) return;
    const timer = setInterval(store, 1000);
    window.addEventListener("pagehide", store);
    return () => {
      clearInterval(timer);
      window.removeEventListener("pagehide", store);
    };
  }, [id, messages, answer, cut, t]);
}
