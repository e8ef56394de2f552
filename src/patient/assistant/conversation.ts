import type { ChangeEvent, FormEvent, RefObject } from "react";

/** One of the patient's stored conversations. */
export interface ChatSession {
  id: string;
  title?: string | null;
  created_at?: string | null;
  preview?: string | null;
}

export interface MessageAttachment {
  name: string;
  type: "image" | "pdf";
  previewUrl?: string | null;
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
  image?: string | null;
  pdf?: boolean;
  /** The text of the document that the message is about. */
  docContext?: string;
  isError?: boolean;
  retryText?: string;
  /** Position of the failed question in the conversation. */
  retryFrom?: number;
}

/** A file waiting for the next question. */
export interface ChatAttachment extends MessageAttachment {
  id: string;
  file: File;
}

/** The assistant's conversation, which outlives its screen, and what can be done with it. */
export interface Assistant {
  sessions: ChatSession[];
  messages: AssistantMessage[];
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
  handleImageChange: (event: ChangeEvent<HTMLInputElement>) => void;
  imageInputRef: RefObject<HTMLInputElement | null>;
  pdfInputRef: RefObject<HTMLInputElement | null>;
  loadSession: (id: string) => void;
  deleteSession: (id: string) => void;
  startNewSession: () => void;
  onRetry: (notice: AssistantMessage) => void;
  handleSend: (event?: FormEvent, text?: string, conversation?: AssistantMessage[]) => void;
}
