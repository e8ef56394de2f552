import { type BackendAccess, request, requestJson, requestList } from "@/core/request";
import type { AssistantMessage, ChatSession } from "./conversation";

/** The ids become texts: the open conversation has its own from a header, or from the tab's storage. */
export async function listSessions(access: BackendAccess): Promise<ChatSession[]> {
  const sessions = await requestList<ChatSession>(access, "/api/sessions");
  return sessions.map((session) => ({ ...session, id: String(session.id) }));
}

export const getMessages = (access: BackendAccess, sessionId: string) =>
  requestList<AssistantMessage>(access, "/api/sessions/:sessionId/messages", { params: { sessionId } });

export const deleteSession = (access: BackendAccess, sessionId: string) =>
  request(access, "/api/sessions/:sessionId", { method: "DELETE", params: { sessionId } });

/** Opens a session before there is a question, and answers its id. */
export async function startSession(access: BackendAccess) {
  const started = await requestJson<{ session_id?: string | number } | undefined>(access, "/api/chat/start", {
    method: "POST",
  });
  return started?.session_id?.toString();
}
