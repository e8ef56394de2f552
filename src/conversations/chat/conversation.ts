/*
 * Derives what lists, cards and the chat window show of a conversation from records whose fields
 * are nearly all optional. The viewer's role picks the fields of the other side, and each helper
 * settles on the first usable alternative. Search builds on the same name and preview helpers as
 * the cards, so people find what they can see, apart from the substitute role word.
 */
import { CLOCK_TIME, SHORT_DAY } from "@/core/dates";
import { sameId } from "@/core/ids";
import type { TextKey, Translate } from "@/i18n/lookup";
import { initialsOf } from "@/ui/Avatar";
import type { ChatRole, Conversation, ConversationContact, Viewer } from "./records";

const otherSide = (role: ChatRole) => (role === "doctor" ? "patient" : "doctor");

export const otherRoleKey = (role: ChatRole): TextKey => `mchat_role_${otherSide(role)}`;

/**
 * Whoever is not the conversation's patient gets `patient_id`.
 */
export const conversationCounterpart = (
  { patient_id, doctor_id }: Conversation,
  userId: string | undefined,
) => (sameId(userId, patient_id) ? doctor_id : patient_id);

/** The other party's name as the list itself gives it. The sidebar knows no other. */
export const flatName = (conversation: Conversation, role: ChatRole) =>
  conversation[`${otherSide(role)}_name`];

/**
 * Uses `||`, so an empty string gives way to the next field. Ends in "" and not in the role word,
 * which keeps that word out of the search.
 */
function givenName(conversation: Conversation, role: ChatRole): string {
  const party = conversation[otherSide(role)];
  return (
    flatName(conversation, role) || party?.name || party?.full_name || party?.fullName || party?.email || ""
  );
}

/** How cards and the chat window name the other party. */
export function counterpartOf(conversation: Conversation, role: ChatRole, t: Translate) {
  const name = givenName(conversation, role) || t(otherRoleKey(role));
  // A name without initials gets a letter for the other side: "P" when a doctor looks, "M" when a
  // patient does.
  return { name, initials: initialsOf(name) || (role === "doctor" ? "P" : "M") };
}

/** So many unread messages wait for the viewer. Whoever wrote last has none to answer. */
export function pendingCount(conversation: Conversation, { role, userId }: Pick<Viewer, "role" | "userId">) {
  return sameId(conversation.last_message_sender_id, userId)
    ? 0
    : (conversation[`${role}_unread_count`] ?? 0);
}

export const previewText = (preview: Conversation["last_message"]) =>
  typeof preview === "string" ? preview : preview?.message;

/**
 * An empty `last_message` gives way to `lastMessage`.
 */
export const cardPreview = ({ last_message, lastMessage }: Conversation) =>
  previewText(last_message || lastMessage);

/**
 * Only the search is trimmed. A blank one becomes "", which every text includes, so it filters
 * nothing out.
 */
const holds = (text: string | undefined, search: string) =>
  (text ?? "").toLowerCase().includes(search.trim().toLowerCase());

export const searchConversations = (conversations: readonly Conversation[], role: ChatRole, search: string) =>
  conversations.filter((one) => holds(givenName(one, role), search) || holds(cardPreview(one), search));

export function cardTime({ updated_at, created_at }: Conversation, locale: string): string {
  // Without either time the card shows the present moment; a time that cannot be parsed gives an
  // empty text instead of "Invalid Date".
  const time = new Date(updated_at || created_at || Date.now());
  if (Number.isNaN(time.getTime())) return "";
  const day = time.toLocaleDateString(locale, SHORT_DAY);
  return `${day} ${time.toLocaleTimeString(locale, CLOCK_TIME)}`;
}

/**
 * An empty or zero `user_id` gives way to `id`.
 */
export const contactId = ({ user_id, id }: ConversationContact) => user_id || id;

export const contactName = ({ full_name, first_name = "", last_name = "" }: ConversationContact) =>
  full_name || `${first_name} ${last_name}`;

export const searchPatients = (contacts: readonly ConversationContact[], search: string) =>
  contacts.filter((contact) => contact.role === "patient" && holds(contactName(contact), search));
