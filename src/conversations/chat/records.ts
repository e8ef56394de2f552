import type { RecordId } from "@/core/ids";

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
  id: RecordId;
  patient_id?: RecordId;
  doctor_id?: RecordId;
  patient_name?: string;
  doctor_name?: string;
  patient?: Party;
  doctor?: Party;
  last_message?: Preview;
  lastMessage?: Preview;
  last_message_sender_id?: RecordId;
  updated_at?: string;
  created_at?: string;
  doctor_unread_count?: number;
  patient_unread_count?: number;
}

export interface MessageAttachment {
  id?: RecordId;
  /** "image", "audio", "video" or "file". */
  attachment_type?: string;
  mime_type?: string;
  file_url?: string;
  url?: string;
  file_name?: string;
  file_size?: number;
}

export interface ConversationMessage {
  id?: RecordId;
  conversation_id?: RecordId;
  sender_id?: RecordId;
  senderId?: RecordId;
  sender?: { id?: RecordId };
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
  user_id?: RecordId;
  id?: RecordId;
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

/** What was recorded of a call that has ended. */
export interface RecordedCall {
  conversationId: RecordId;
  /** The other party. */
  name: string;
  audio: Blob;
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
