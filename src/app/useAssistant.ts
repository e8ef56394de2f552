import { useCallback, useRef, useState } from "react";
import type { BackendAccess } from "@/core/request";
import { writeLocal, writeSession } from "@/core/storage";
import type { Assistant, ChatAttachment } from "@/patient/assistant/conversation";

const STORED_KEYS = ["chatMessages", "currentSessionId", "triageSessionId", "isTriageClosed"];

interface AssistantInput {
  access: BackendAccess;
  /** Signed in as a patient, with the person to act for chosen. */
  active: boolean;
  onSignedOut: () => void;
  reloadPatientProfile: () => void;
}

export interface AssistantState extends Assistant {
  /** Starts a conversation about a document and opens the chat. */
  onAskFollowUp: (answer?: string, documentName?: string, documentText?: string, question?: string) => void;
  /** Another person is acted for: nothing of the conversation stays. Files waiting to be sent do. */
  clear: () => void;
  /** Signed out: nothing stays at all. */
  clearEverything: () => void;
}

/** The patient's assistant, kept by the root so that a conversation outlives its screen. */
export function useAssistant(_input: AssistantInput): AssistantState {
  const [attachments, setAttachments] = useState<ChatAttachment[]>([]);
  const [inputMessage, setInputMessage] = useState("");
  const imageInputRef = useRef<HTMLInputElement>(null);
  const pdfInputRef = useRef<HTMLInputElement>(null);

  const clear = useCallback(() => {
    for (const key of STORED_KEYS) {
      writeSession(key, undefined);
      writeLocal(key, undefined);
    }
  }, []);

  const nothingYet = () => {};
  return {
    sessions: [],
    messages: [],
    attachments,
    inputMessage,
    isLoading: false,
    setInputMessage,
    imageInputRef,
    pdfInputRef,
    onAddAttachments: nothingYet,
    onRemoveAttachment: (id) => setAttachments((now) => now.filter((attachment) => attachment.id !== id)),
    onClearAttachments: () => setAttachments([]),
    handleImageChange: nothingYet,
    handlePdfChange: nothingYet,
    loadSession: nothingYet,
    deleteSession: nothingYet,
    startNewSession: nothingYet,
    onRetry: nothingYet,
    handleSend: nothingYet,
    onAskFollowUp: nothingYet,
    clear,
    clearEverything: () => {
      clear();
      setAttachments([]);
      setInputMessage("");
    },
  };
}
