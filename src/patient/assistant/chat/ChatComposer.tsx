/*
 * Fits the general message box to the assistant's chat. Text, attachments and the busy state
 * belong to the parent and come in as props; changes go back through callbacks. What is added here
 * are the labels, a small picture for each attachment, names for pasted screenshots and the button
 * for voice chat.
 */
import { AudioLines, FileText, Image } from "lucide-react";
import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { MessageComposer } from "@/ui/fields/MessageComposer";
import { IconButton } from "@/ui/IconButton";
import { SafeImage } from "@/ui/SafeImage";
import type { Assistant, ChatAttachment } from "./conversation";

/**
 * Picked from Assistant, so these props keep the types that the conversation gives them.
 */
interface ChatComposerProps
  extends Pick<
    Assistant,
    | "attachments"
    | "inputMessage"
    | "isLoading"
    | "setInputMessage"
    | "onAddAttachments"
    | "onRemoveAttachment"
    | "onClearAttachments"
  > {
  /**
   * Called by the attach button; pasted files take another way and go straight to
   * onAddAttachments.
   */
  onAttach: () => void;
  onVoice: () => void;
  onSend: () => void;
  /** Stays in view under the box. */
  children?: ReactNode;
}

/** A screenshot comes without a name of its own: it gets one that tells it from the next. */
function named(file: File): File {
  // "image.png" counts as no name, because pasted pictures commonly arrive under it.
  if (file.name && file.name !== "image.png") return file;
  // Colons are not allowed in file names on every system: 10:32:07 becomes "captura_10-32-07.png".
  const time = new Date().toLocaleTimeString().replaceAll(":", "-");
  // The name of a File is read-only, so a new one is made around the same content. An empty type
  // becomes PNG, to match the ending.
  return new File([file], `captura_${time}.png`, { type: file.type || "image/png" });
}

/** Where the patient writes, dictates and attaches. */
export function ChatComposer({ attachments, onVoice, children, ...props }: ChatComposerProps) {
  const { t } = useI18n();
  return (
    <div className="mx-auto w-full max-w-3xl space-y-2 px-3 pb-[max(0.75rem,env(safe-area-inset-bottom))] sm:px-6">
      <MessageComposer
        text={props.inputMessage}
        onText={props.setInputMessage}
        files={attachments.map((attachment) => ({
          id: attachment.id,
          name: attachment.name,
          picture: <AttachmentPicture attachment={attachment} />,
        }))}
        onPasteFiles={(files) => props.onAddAttachments(files.map(named))}
        onRemoveFile={props.onRemoveAttachment}
        onClearFiles={props.onClearAttachments}
        onAttach={props.onAttach}
        onSend={props.onSend}
        busy={props.isLoading}
        continuous
        labels={{
          text: t("patientchat_escribe_tu_mensaje_o_pega"),
          attach: t("patientchat_adjuntar_imagenes_o_documentos_clini"),
          removeFile: t("patientchat_quitar_archivo"),
          dictate: t("patientchat_dictar_por_voz"),
          stopDictating: t("patientchat_detener_dictado"),
          send: t("patientchat_enviar_mensaje"),
        }}
        tool={(cancelDictation) => (
          <IconButton
            icon={AudioLines}
            label={t("patientchat_voice_chat")}
            onClick={() => {
              // Dictation has to end first; the other way round it would still be running when
              // voice chat starts.
              cancelDictation();
              onVoice();
            }}
          />
        )}
      />
      {children}
    </div>
  );
}

function AttachmentPicture({ attachment: { type, previewUrl } }: { attachment: ChatAttachment }) {
  // Serves as the fallback for an attachment whose preview cannot be shown, such as a document
  // without a picture.
  const Icon = type === "image" ? Image : FileText;
  return (
    <SafeImage
      sources={[previewUrl]}
      alt=""
      className="size-8 shrink-0 rounded-sm object-cover"
      fallback={<Icon size={18} aria-hidden className="shrink-0 text-brand" />}
    />
  );
}
