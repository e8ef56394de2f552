/*
 * Holds the entry row of a conversation and decides what goes out and in which order. The text
 * lives with the parent and comes in as value, while the pending attachment and the recorder
 * belong to this component. Picked files wait in pending until the form is submitted; a voice note
 * is sent straight from the recording row and lands in pending only if that fails. The permissions
 * decide which tools appear and whether text can be written.
 */
import { Image, Mic, Paperclip, SendHorizontal } from "lucide-react";
import { useRef, useState } from "react";
import { notify } from "@/core/notify";
import { useI18n } from "@/i18n/useI18n";
import { FilePicker } from "@/ui/fields/FilePicker";
import { useMessageBox } from "@/ui/fields/useMessageBox";
import { IconButton } from "@/ui/IconButton";
import { useRecorder } from "@/ui/voice/useRecorder";
import type { PendingAttachment } from "../chat/attachments";
import type { ChatPermissions } from "../chat/records";
import type { Outbox } from "../chat/useOutbox";
import { PendingStrip } from "./PendingStrip";
import { RecordingRow } from "./RecordingRow";

/**
 * The paperclip also offers images and videos, which is why pickAttachment looks at the type of
 * the file and not only at the picker used.
 */
const DOCUMENTS = ".pdf,.doc,.docx,.xls,.xlsx,.csv,.zip,.txt,image/*,video/*";
const TOOL = "w-10!";

interface MessageComposerProps extends Outbox {
  permissions: ChatPermissions;
  onTyping: () => void;
}

/** Takes a text, one attachment and voice notes. What could not be sent stays here. */
export function MessageComposer({ permissions, onTyping, value, sending, ...outbox }: MessageComposerProps) {
  const { t } = useI18n();
  const { canReply, canSendAudio, canSendFiles, canSendImages } = permissions;
  const [pending, setPending] = useState<PendingAttachment>();
  const recorder = useRecorder();
  const imagePicker = useRef<HTMLInputElement>(null);
  const filePicker = useRef<HTMLInputElement>(null);
  // Spaces alone don't count as text, but an attachment without any text may go out.
  const nothingToSend = !canReply || (!value.trim() && !pending);
  const { box, submit, submitOnEnter } = useMessageBox({
    busy: sending,
    nothingToSend,
    onSend: () => void send(),
  });

  function change(text: string) {
    outbox.onChange(text);
    onTyping();
  }

  function sendAttachment(attachment: PendingAttachment) {
    // The result is read by both callers as "it went out": a falsy one makes them keep the
    // attachment.
    if (attachment.type === "voice") return outbox.onSendAudio(attachment);
    return attachment.type === "image"
      ? outbox.onSendImage(attachment.file)
      : outbox.onSendFile(attachment.file);
  }

  /** As two messages: the file first, then what is said about it. */
  async function send() {
    // A failed attachment stops everything here, so the file and its comment both stay for another
    // try.
    if (pending && !(await sendAttachment(pending))) return;
    // Cleared before the text goes out. With a picture and "hello", if the picture succeeds and
    // the text fails, the next press sends "hello" alone and not the picture a second time.
    setPending(undefined);
    // The box is emptied only after success, and what is sent is the trimmed text: " hello " goes
    // out as "hello", but stays with its spaces if it fails.
    if (value.trim() && (await outbox.onSendMessage(value.trim()))) change("");
  }

  function pickAttachment(file: File, kind: "image" | "file") {
    // An image type wins over the picker: a PNG chosen with the paperclip becomes "image", a PDF
    // stays "file". A file whose type is empty takes the kind of its picker.
    setPending({ file, type: file.type.startsWith("image/") ? "image" : kind });
  }

  function startVoiceNote() {
    recorder.start().catch((error) => {
      console.warn("No se pudo acceder al micrófono:", error);
      notify(t("microphone_permission_denied"), "error");
    });
  }

  async function sendVoiceNote(seconds: number) {
    // When the recorder gives nothing back, note is falsy too, and nothing is sent or kept.
    const recording = await recorder.stop();
    const note = recording && ({ type: "voice", recording, seconds } as const);
    // A note that failed moves to the strip, where the send button can try it again. The
    // microphone is shown only while nothing is pending, so a recording isn't started beside
    // another attachment.
    if (note && !(await sendAttachment(note))) setPending(note);
  }

  const invitation = pending ? "mchat_add_comment" : "mchat_type_message";
  const placeholder = t(canReply ? invitation : "mchat_cannot_reply");
  return (
    <form
      onSubmit={submit}
      data-message-composer
      className="shrink-0 border-t border-line bg-surface p-2 @xl:p-3"
    >
      <div className="mx-auto max-w-4xl">
        {pending && (
          <PendingStrip pending={pending} sending={sending} onRemove={() => setPending(undefined)} />
        )}
        {recorder.state === "recording" ? (
          <RecordingRow onSend={sendVoiceNote} onCancel={recorder.cancel} />
        ) : (
          <div className="flex items-end @max-xs:flex-wrap @max-xs:gap-y-1">
            {canSendImages && (
              <IconButton
                icon={Image}
                label={t("mchat_pick_image")}
                disabled={sending}
                onClick={() => imagePicker.current?.click()}
                className={TOOL}
              />
            )}
            {canSendFiles && (
              <IconButton
                icon={Paperclip}
                label={t("mchat_attach_file")}
                disabled={sending}
                onClick={() => filePicker.current?.click()}
                className={TOOL}
              />
            )}
            <textarea
              ref={box}
              rows={1}
              value={value}
              aria-label={placeholder}
              placeholder={placeholder}
              disabled={sending || !canReply}
              onChange={(event) => change(event.target.value)}
              onKeyDown={submitOnEnter}
              className="field-sizing-content max-h-28 min-h-12 min-w-0 flex-1 resize-none rounded-md border border-line-strong bg-surface px-3 py-2.5 outline-none placeholder:truncate placeholder:text-sm/6.5 focus:border-brand focus:ring-3 focus:ring-brand/20 disabled:opacity-60 @max-xs:-order-1 @max-xs:basis-full @xl:mx-1"
            />
            {canSendAudio && !pending && (
              <IconButton
                icon={Mic}
                label={t("mchat_record_voice")}
                disabled={sending}
                onClick={startVoiceNote}
                className={TOOL}
              />
            )}
            <IconButton
              type="submit"
              icon={SendHorizontal}
              mirrored
              variant="brand"
              label={t(pending ? "mchat_send_file" : "mchat_send_message")}
              loading={sending}
              disabled={nothingToSend}
              className="ms-1 @max-xs:ms-auto"
            />
          </div>
        )}
      </div>
      <FilePicker
        ref={imagePicker}
        multiple={false}
        accept="image/*"
        onPick={([file]) => pickAttachment(file!, "image")}
      />
      <FilePicker
        ref={filePicker}
        multiple={false}
        accept={DOCUMENTS}
        onPick={([file]) => pickAttachment(file!, "file")}
      />
    </form>
  );
}
