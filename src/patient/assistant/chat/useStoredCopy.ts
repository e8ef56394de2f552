import { useEffect } from "react";
import type { GrowingText } from "@/ui/text/growingText";
import { type StoredConversation, storeConversation } from "./storedConversation";

export interface OpenConversation extends StoredConversation {
  /** The words of the last message, while they are arriving. */
  answer?: GrowingText;
}

/** Keeps the conversation for a reload of this tab. While an answer arrives, the copy lags up to a second. */
export function useStoredCopy({ id, messages, answer }: OpenConversation) {
  useEffect(() => {
    const store = () => {
      if (!answer) return storeConversation({ id, messages });
      const asked = messages.slice(0, -1);
      const text = answer.text;
      storeConversation({ id, messages: text ? [...asked, { ...messages.at(-1), text }] : asked });
    };
    store();
    if (!answer) return;
    const timer = setInterval(store, 1000);
    window.addEventListener("pagehide", store);
    return () => {
      clearInterval(timer);
      window.removeEventListener("pagehide", store);
    };
  }, [id, messages, answer]);
}
