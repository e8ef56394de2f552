import { parseStored, readSession, writeLocal, writeSession } from "@/core/storage";
import type { AssistantMessage } from "./conversation";

const MESSAGES = "chatMessages";
const SESSION = "currentSessionId";
/** With the keys that only older versions wrote. */
const KEYS = [MESSAGES, SESSION, "triageSessionId", "isTriageClosed"];

export interface StoredConversation {
  id?: string;
  messages: AssistantMessage[];
}

const areTexts = (...fields: unknown[]) => fields.every((field) => typeof (field ?? "") === "string");

/** Whether it can be drawn: what is stored may come from another version. */
function isMessage(message: AssistantMessage | null): boolean {
  if (!message || typeof message !== "object") return false;
  const { text, content, time, image, docContext, retryText } = message;
  const attachments = message.attachments ?? [];
  return (
    areTexts(text, content, time, image, docContext, retryText) &&
    Array.isArray(attachments) &&
    attachments.every((attached) => attached && areTexts(attached.name, attached.previewUrl))
  );
}

/** The conversation of this tab, as it was before a reload. */
export function readStoredConversation(): StoredConversation {
  // Older versions kept it for every tab.
  for (const key of KEYS) writeLocal(key, undefined);
  const messages = parseStored<AssistantMessage[]>(readSession(MESSAGES));
  return {
    id: readSession(SESSION),
    messages: Array.isArray(messages) && messages.every(isMessage) ? messages : [],
  };
}

/** Pictures are left out: a few of them would fill the store. */
const withoutPictures = (_field: string, value: unknown) =>
  typeof value === "string" && value.length > 2000 && value.startsWith("data:") ? undefined : value;

export function storeConversation({ id, messages }: StoredConversation): void {
  writeSession(SESSION, id);
  // Further up it holds its place: a retry counts the messages before the failed question.
  const lasting = messages.at(-1)?.passing ? messages.slice(0, -1) : messages;
  const stored = lasting.length > 0 && writeSession(MESSAGES, JSON.stringify(lasting, withoutPictures));
  if (!stored) writeSession(MESSAGES, undefined);
}

export function forgetStoredConversation(): void {
  for (const key of KEYS) writeSession(key, undefined);
}
