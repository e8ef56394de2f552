import { ArrowUp, AudioLines, FileText, Image, Lock, Mic, Paperclip, Square, X } from "lucide-react";
import { type ClipboardEvent, type FormEvent, type KeyboardEvent, useEffect, useRef } from "react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { IconButton } from "@/ui/IconButton";
import { pastedFiles } from "@/ui/pastedFiles";
import { useDictation } from "@/ui/useDictation";
import type { Assistant, ChatAttachment } from "./conversation";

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
  onAttach: () => void;
  onVoice: () => void;
  onSend: () => void;
}

/** A screenshot comes without a name of its own: it gets one that tells it from the next. */
function named(file: File): File {
  if (file.name && file.name !== "image.png") return file;
  const time = new Date().toLocaleTimeString().replaceAll(":", "-");
  return new File([file], `captura_${time}.png`, { type: file.type || "image/png" });
}

/** Where the patient writes, dictates and attaches. */
export function ChatComposer(props: ChatComposerProps) {
  const { inputMessage, setInputMessage, attachments, isLoading, onAttach, onVoice, onSend } = props;
  const { t } = useI18n();
  const dictation = useDictation({ text: inputMessage, onText: setInputMessage, continuous: true });
  const box = useRef<HTMLTextAreaElement>(null);
  const returnToBox = useRef(false);
  const nothingToSend = !inputMessage.trim() && attachments.length === 0;

  // The box loses the keyboard's focus while it is disabled. On a phone it would bring up the keyboard again.
  useEffect(() => {
    if (isLoading || !returnToBox.current) return;
    returnToBox.current = false;
    if (window.matchMedia("(pointer: fine)").matches) box.current?.focus();
  }, [isLoading]);

  function submit(event: FormEvent) {
    event.preventDefault();
    if (isLoading || nothingToSend) return;
    returnToBox.current = document.activeElement === box.current;
    dictation.cancel();
    onSend();
  }

  function submitOnEnter(event: KeyboardEvent<HTMLTextAreaElement>) {
    if (event.key !== "Enter" || event.shiftKey || event.nativeEvent.isComposing) return;
    event.preventDefault();
    event.currentTarget.form?.requestSubmit();
  }

  function handleComposerPaste(event: ClipboardEvent) {
    const files = pastedFiles(event);
    if (files.length === 0) return;
    event.preventDefault();
    props.onAddAttachments(files.map(named));
  }

  return (
    <form
      onSubmit={submit}
      onPaste={handleComposerPaste}
      className="mx-auto w-full max-w-3xl px-3 pb-[max(0.75rem,env(safe-area-inset-bottom))] sm:px-6"
    >
      <div className="rounded-xl border border-line-strong bg-surface p-2 shadow-md transition focus-within:border-brand focus-within:ring-3 focus-within:ring-brand/20">
        <PendingAttachments {...props} />
        <div className="flex flex-wrap items-end gap-x-1">
          <IconButton
            icon={Paperclip}
            label={t("patientchat_adjuntar_imagenes_o_documentos_clini")}
            onClick={onAttach}
          />
          <textarea
            ref={box}
            rows={1}
            value={inputMessage}
            disabled={isLoading}
            aria-label={t("patientchat_escribe_tu_mensaje_o_pega")}
            placeholder={t("patientchat_escribe_tu_mensaje_o_pega")}
            onChange={(event) => setInputMessage(event.target.value)}
            onKeyDown={submitOnEnter}
            className="-order-1 field-sizing-content max-h-30 min-h-12 min-w-0 basis-full resize-none px-3 py-2.5 outline-none disabled:opacity-60 sm:order-none sm:flex-1 sm:basis-0 sm:px-1"
          />
          <span className="flex-1 sm:hidden" />
          <IconButton
            icon={dictation.listening ? Square : Mic}
            label={t(dictation.listening ? "patientchat_detener_dictado" : "patientchat_dictar_por_voz")}
            aria-pressed={dictation.listening}
            onClick={dictation.toggle}
            className={classes(dictation.listening && "animate-pulse bg-danger-soft text-danger")}
          />
          <IconButton
            icon={AudioLines}
            label={t("patientchat_voice_chat")}
            onClick={() => {
              dictation.cancel();
              onVoice();
            }}
          />
          <IconButton
            type="submit"
            icon={ArrowUp}
            label={t("patientchat_enviar_mensaje")}
            variant="brand"
            loading={isLoading}
            disabled={nothingToSend}
          />
        </div>
      </div>
      <p className="mt-2 text-center text-xs text-pretty text-muted">
        <span className="sm:block">{t("ai_generated_notice")} </span>
        <Lock size={12} aria-hidden className="me-1 inline align-[-1px]" />
        {t("patientchat_tus_datos_estan_protegidos_cifrado")}
      </p>
    </form>
  );
}

function PendingAttachments({
  attachments,
  onRemoveAttachment,
  onClearAttachments,
}: Pick<Assistant, "attachments" | "onRemoveAttachment" | "onClearAttachments">) {
  const { t } = useI18n();
  if (attachments.length === 0) return null;
  return (
    <ul className="flex max-h-32 flex-wrap items-center gap-2 overflow-y-auto p-1 pb-2">
      {attachments.map((attachment) => (
        <li
          key={attachment.id}
          className="flex max-w-full items-center gap-2 rounded-md bg-sunken ps-2 text-sm font-medium"
        >
          <AttachmentPicture attachment={attachment} />
          <span className="max-w-44 truncate">{attachment.name}</span>
          <IconButton
            icon={X}
            label={t("patientchat_quitar_archivo")}
            onClick={() => onRemoveAttachment(attachment.id)}
            className="size-10"
          />
        </li>
      ))}
      {attachments.length > 1 && (
        <li>
          <button
            type="button"
            onClick={onClearAttachments}
            className="min-h-10 rounded-md px-3 text-sm font-semibold text-danger hover:bg-danger-soft"
          >
            {t("doctordashboard_eliminar_todos")}
          </button>
        </li>
      )}
    </ul>
  );
}

function AttachmentPicture({ attachment: { type, previewUrl } }: { attachment: ChatAttachment }) {
  if (previewUrl) return <img src={previewUrl} alt="" className="size-8 rounded-sm object-cover" />;
  const Icon = type === "image" ? Image : FileText;
  return <Icon size={18} aria-hidden className="shrink-0 text-brand" />;
}
