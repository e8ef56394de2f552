import type { ChangeEvent, FormEvent } from "react";
import type { GrowingText } from "@/ui/text/growingText";

/** One of the patient's stored conversations. */
export interface ChatSession {
  id: string;
  title?: string;
  created_at?: string;
  preview?: string;
}

export interface MessageAttachment {
  name: string;
  type: "image" | "pdf";
  previewUrl?: string;
}

/** A message of the open conversation, made here or read from the backend. Without `type` it is the assistant's. */
export interface AssistantMessage {
  id?: number | string;
  type?: string;
  text?: string;
  /** The words, in messages that the backend stored. */
  content?: string;
  created_at?: string;
  time?: string;
  attachments?: MessageAttachment[];
  image?: string;
  pdf?: boolean;
  /** The text of the document that the message is about. */
  docContext?: string;
  isError?: boolean;
  retryText?: string;
  /** Position of the failed question in the conversation. */
  retryFrom?: number;
  retryFiles?: SentFiles;
  /** Tells what is going on right now, so a reload does not bring it back. */
  passing?: boolean;
}

/** A file waiting for the next question. */
export interface ChatAttachment extends MessageAttachment {
  id: string;
  file: File;
}

/** The files of a question, which a retry sends again. They are lost with the page. */
export interface SentFiles {
  attached: ChatAttachment[];
  /** What was read in them; nothing before that. */
  report?: string;
  /** Names those in which nothing could be read, ahead of the answer. */
  unread?: string;
}

/** The assistant's conversation, which outlives its screen, and what can be done with it. */
export interface Assistant {
  sessions: ChatSession[];
  messages: AssistantMessage[];
  /** The answer that is arriving: the words of the last message until it is complete. */
  answer?: GrowingText;
  currentSessionId?: string;
  attachments: ChatAttachment[];
  inputMessage: string;
  /** An answer or a conversation's messages are on their way. */
  isLoading: boolean;
  setInputMessage: (text: string) => void;
  onAddAttachments: (files: Iterable<File>) => void;
  onRemoveAttachment: (id: string) => void;
  onClearAttachments: () => void;
  handlePdfChange: (event: ChangeEvent<HTMLInputElement>) => void;
  loadSession: (id: string) => void;
  deleteSession: (id: string) => void;
  startNewSession: () => void;
  onRetry: (notice: AssistantMessage) => void;
  handleSend: (event?: FormEvent, text?: string) => void;
}

/** A message's words, wherever it carries them. */
export const wordsOf = (message: AssistantMessage) => message.text || message.content || "";
