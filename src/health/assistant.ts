import { type BackendAccess, request } from "@/core/request";

export interface AssistantChatRequest {
  /** The conversation, the new question last. */
  messages: { role: "user" | "assistant"; content: string }[];
  language: string;
  country?: string;
  session_id?: string | null;
  /** The answer will be read aloud. */
  spoken?: boolean;
}

/** The answer is a text that arrives in pieces; its `X-Session-ID` names the session it belongs to. */
export const askAssistant = (access: BackendAccess, question: AssistantChatRequest) =>
  request(access, "/api/chat/general", { method: "POST", json: question });
