/** Of a person, a conversation or a message. The backend writes the same one now as a number, now as a text. */
export type Id = string | number;

export type ChatRole = "doctor" | "patient";

interface Party {
  name?: string;
  full_name?: string;
  fullName?: string;
  email?: string;
  specialty?: string;
}

type Preview = string | { message?: string };

export interface Conversation {
  id: Id;
  patient_id?: Id;
  doctor_id?: Id;
  patient_name?: string;
  doctor_name?: string;
  patient?: Party;
  doctor?: Party;
  last_message?: Preview;
  lastMessage?: Preview;
  last_message_sender_id?: Id;
  updated_at?: string;
  created_at?: string;
  doctor_unread_count?: number;
  patient_unread_count?: number;
}

export interface MessageAttachment {
  id?: Id;
  /** "image", "audio", "video" or "file". */
  attachment_type?: string;
  mime_type?: string;
  file_url?: string;
  url?: string;
  file_name?: string;
  file_size?: number;
}

export interface ConversationMessage {
  id?: Id;
  conversation_id?: Id;
  sender_id?: Id;
  senderId?: Id;
  sender?: { id?: Id };
  message?: string;
  content?: string;
  /** Without a zone it is a local time, unlike the backend's other times. */
  created_at?: string;
  createdAt?: string;
  is_read?: boolean;
  /** "audio" for a voice note, "video_call" for a notice. */
  attachment_type?: string;
  attachments?: MessageAttachment[];
}

export interface ConversationContact {
  user_id?: Id;
  id?: Id;
  role?: string;
  full_name?: string;
  first_name?: string;
  last_name?: string;
  specialty?: string;
}

export interface VideoRoom {
  room_url?: string;
  room_name?: string;
}

/** Who looks at the conversations, and what the screen lets them do. */
export interface Viewer {
  role: ChatRole;
  userId: string | undefined;
  permissions: ChatPermissions;
}

export interface ChatPermissions {
  canCreateConversation: boolean;
  canStartVideoCall: boolean;
  canReply: boolean;
  canSendAudio: boolean;
  canSendFiles: boolean;
  canSendImages: boolean;
}

export const sameId = (one: Id | undefined, other: Id | undefined) =>
  one !== undefined && other !== undefined && String(one) === String(other);
