import { type BackendAccess, request, requestJson, requestList } from "@/core/request";
import type { AssistantMessage, ChatSession } from "./conversation";

export const listSessions = (access: BackendAccess) => requestList<ChatSession>(access, "/api/sessions");

export const getMessages = (access: BackendAccess, sessionId: string) =>
  requestList<AssistantMessage>(access, "/api/sessions/:sessionId/messages", { params: { sessionId } });

export const deleteSession = (access: BackendAccess, sessionId: string) =>
  request(access, "/api/sessions/:sessionId", { method: "DELETE", params: { sessionId } });

/** Opens a session before there is a question. */
export const startSession = (access: BackendAccess) =>
  requestJson<{ session_id?: string }>(access, "/api/chat/start", { method: "POST" });
