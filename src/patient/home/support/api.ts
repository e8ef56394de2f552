import { type BackendAccess, request } from "@/core/request";

export interface SupportTurn {
  role: "assistant" | "user";
  content: string;
}

interface SupportQuestion {
  /** The whole conversation, the new question last. */
  messages: SupportTurn[];
  language: string;
  session_id?: string;
}

/** Answers a text that arrives in pieces. */
export const askSupport = (access: BackendAccess, { messages, ...question }: SupportQuestion) =>
  request(access, "/api/support/chat", {
    method: "POST",
    json: { messages: messages.map(({ role, content }) => ({ role, content })), ...question },
  });
