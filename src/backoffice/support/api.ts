/*
 * Describes the support data and fetches it: first the list of users, then the sessions of one of
 * them by user_id.
 */
import type { RecordId } from "@/core/ids";
import { type BackendAccess, listOf, requestList } from "@/core/request";

/** Somebody who has used the support assistant. */
export interface SupportConversationSummary {
  user_id: RecordId;
  name?: string;
  email?: string;
  role?: string;
  messages?: number;
  conversations?: number;
  last_at?: string;
}

/** One opening of the support chat. */
export interface SupportSession {
  session_id: string;
  started_at?: string;
  messages: { role: string; content?: string; created_at?: string }[];
}

export const listSupportUsers = (access: BackendAccess) =>
  requestList<SupportConversationSummary>(access, "/api/support/conversations");

/**
 * The id fills the ":id" placeholder of the path through params.
 */
export async function listSupportSessions(access: BackendAccess, id: SupportConversationSummary["user_id"]) {
  const sessions = await requestList<SupportSession>(access, "/api/support/conversations/:id", {
    params: { id },
  });
  // Each session is copied with its messages passed through listOf, because SessionBlock reads
  // their length and maps them without a check.
  return sessions.map((session) => ({ ...session, messages: listOf(session.messages) }));
}
