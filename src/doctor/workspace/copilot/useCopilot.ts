import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import { readTextStream } from "@/core/streams";
import type { DocumentUploadResult } from "@/health/documents";
import { useI18n } from "@/i18n/useI18n";
import { useCurrent } from "@/session/useCurrent";
import { useDraft } from "@/session/useDraft";
import { GrowingText } from "@/ui/text/growingText";
import { askCopilot, type DoctorPatient } from "../api";
import { attachedContext } from "./attachedContext";

interface CopilotAttachment {
  id: string;
  file: File;
}

export interface CopilotMessage {
  role: "user" | "assistant";
  content: string;
  attachments?: CopilotAttachment[];
  isError?: boolean;
}

interface Conversation {
  about?: DoctorPatient["user_id"];
  messages: CopilotMessage[];
  waiting: boolean;
  /** The answer that is arriving. */
  answer?: GrowingText;
}

const NO_FILES: CopilotAttachment[] = [];

/** The conversation about the selected patient. With another patient a new one begins, and a question of its own. */
export function useCopilot(
  access: BackendAccess,
  patient: DoctorPatient | undefined,
  upload: (files: File[]) => Promise<DocumentUploadResult | undefined>,
) {
  const { t, language, country } = useI18n();
  const about = patient?.user_id;
  const current = useCurrent(access, about);
  const [conversation, setConversation] = useState<Conversation>({ about, messages: [], waiting: false });
  const [input, setInput] = useDraft(String(about), "");
  const [attachments, setAttachments] = useDraft(String(about), NO_FILES);

  if (conversation.about !== about) setConversation({ about, messages: [], waiting: false });

  /** Sends a question of its own, or what the doctor has written. */
  async function ask(fixedQuestion?: string) {
    const question = (fixedQuestion ?? input).trim();
    if (!patient || conversation.waiting || (!question && attachments.length === 0)) return;
    const signal = current();
    const words = question || t("doctordashboard_por_favor_analiza_los_documentos");
    const messages: CopilotMessage[] = [
      ...conversation.messages,
      { role: "user", content: words, attachments },
    ];
    const answer = new GrowingText();
    setConversation({ about, messages, waiting: true });
    setInput("");
    setAttachments([]);

    let failed = false;
    try {
      const files = attachments.map(({ file }) => file);
      const read = files.length > 0 ? await upload(files) : undefined;
      signal.throwIfAborted();
      const response = await askCopilot(
        { ...access, signal },
        {
          query: words + (read ? attachedContext(read, t) : ""),
          patient_id: patient.user_id,
          text_model: "llama3.1",
          language,
          country: country || undefined,
        },
      );
      if (!signal.aborted) setConversation({ about, messages, waiting: true, answer });
      await readTextStream(response, (piece) => answer.append(piece));
    } catch (error) {
      if (!signal.aborted) console.error("The copilot gave no answer:", error);
      failed = true;
    }
    if (signal.aborted) return;
    const told: CopilotMessage[] = answer.text ? [{ role: "assistant", content: answer.text }] : [];
    if (failed) {
      const content = t("doctordashboard_error_conectando_con_el_copiloto");
      told.push({ role: "assistant", content, isError: true });
    }
    setConversation({ about, messages: [...messages, ...told], waiting: false });
  }

  return {
    ...conversation,
    input,
    setInput,
    attachments,
    addAttachments: (files: File[]) => {
      const added = files.map((file) => ({
        id: `${Date.now()}-${Math.random().toString(36).slice(2, 9)}`,
        file,
      }));
      setAttachments((now) => [...now, ...added]);
    },
    removeAttachment: (id: string) => setAttachments((now) => now.filter((attached) => attached.id !== id)),
    clearAttachments: () => setAttachments([]),
    ask,
  };
}

export type Copilot = ReturnType<typeof useCopilot>;
