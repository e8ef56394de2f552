import { Mic, Paperclip, SendHorizontal, Square, X } from "lucide-react";
import { type ClipboardEvent, type ReactNode, useEffect } from "react";
import { useI18n } from "@/i18n/useI18n";
import { IconButton } from "../IconButton";
import { useDictation } from "../voice/useDictation";
import { pastedFiles } from "./pastedFiles";
import { useMessageBox } from "./useMessageBox";

interface WaitingFile {
  id: string;
  name: string;
  /** Its preview, or the sign of its kind. */
  picture: ReactNode;
}

interface MessageComposerProps {
  text: string;
  onText: (text: string) => void;
  /** Files that go with the next message. */
  files: readonly WaitingFile[];
  onPasteFiles: (files: File[]) => void;
  onRemoveFile: (id: string) => void;
  onClearFiles: () => void;
  /** Without it nothing can be attached now. */
  onAttach?: () => void;
  onSend: () => void;
  /** An answer is on its way: nothing more can be asked until it is there. */
  busy: boolean;
  /** There is nobody to write to or about. */
  disabled?: boolean;
  /** Dictation goes on until stopped, in place of one phrase at a time. */
  continuous?: boolean;
  labels: Record<"text" | "attach" | "removeFile" | "dictate" | "stopDictating" | "send", string>;
  /** Another button before the one that sends. It gets the way to end a running dictation. */
  tool?: (cancelDictation: () => void) => ReactNode;
}

/** Where a message is written, dictated and given its files. */
export function MessageComposer(props: MessageComposerProps) {
  const { text, onText, files, busy, disabled = false, continuous, labels } = props;
  const dictation = useDictation({ text, onText, continuous });
  const nothingToSend = disabled || (!text.trim() && files.length === 0);
  const { box, submit, submitOnEnter } = useMessageBox({ busy, nothingToSend, onSend: props.onSend });

  // A question may also be asked beside the box: whichever way, no late word refills it.
  const { cancel } = dictation;
  useEffect(() => {
    if (busy) cancel();
  }, [busy, cancel]);

  function takePastedFiles(event: ClipboardEvent) {
    const pasted = pastedFiles(event);
    if (pasted.length === 0) return;
    event.preventDefault();
    props.onPasteFiles(pasted);
  }

  return (
    <form
      onSubmit={submit}
      onPaste={takePastedFiles}
      data-message-composer
      className="@container rounded-xl border border-line-strong bg-surface p-2 shadow-md transition focus-within:border-brand focus-within:ring-3 focus-within:ring-brand/20"
    >
      <WaitingFiles {...props} />
      <div className="flex flex-wrap items-end gap-x-1">
        <IconButton
          icon={Paperclip}
          label={labels.attach}
          disabled={disabled || !props.onAttach}
          onClick={props.onAttach}
        />
        <textarea
          ref={box}
          rows={1}
          value={text}
          disabled={disabled || busy}
          aria-label={labels.text}
          placeholder={labels.text}
          onChange={(event) => onText(event.target.value)}
          onKeyDown={submitOnEnter}
          className="-order-1 field-sizing-content max-h-30 min-h-12 min-w-0 basis-full resize-none px-3 py-2.5 outline-none disabled:opacity-60 @xl:order-none @xl:flex-1 @xl:basis-0 @xl:px-1"
        />
        <span className="flex-1 @xl:hidden" />
        <IconButton
          icon={dictation.listening ? Square : Mic}
          label={dictation.listening ? labels.stopDictating : labels.dictate}
          aria-pressed={dictation.listening}
          onClick={dictation.toggle}
          variant={dictation.listening ? "listening" : "plain"}
        />
        {props.tool?.(cancel)}
        <IconButton
          type="submit"
          icon={SendHorizontal}
          mirrored
          label={labels.send}
          variant="brand"
          loading={busy}
          disabled={nothingToSend}
        />
      </div>
    </form>
  );
}

function WaitingFiles({ files, onRemoveFile, onClearFiles, labels }: MessageComposerProps) {
  const { t } = useI18n();
  if (files.length === 0) return null;
  return (
    <div className="flex flex-wrap items-start gap-x-1 p-1 pb-2">
      <ul className="flex max-h-32 min-w-0 flex-wrap gap-2 overflow-y-auto">
        {files.map(({ id, name, picture }) => (
          <li
            key={id}
            className="flex max-w-full items-center gap-2 rounded-md bg-sunken ps-2 text-sm font-medium"
          >
            {picture}
            <span dir="auto" className="max-w-44 truncate">
              {name}
            </span>
            <IconButton
              icon={X}
              label={labels.removeFile}
              onClick={() => onRemoveFile(id)}
              className="size-10"
            />
          </li>
        ))}
      </ul>
      {files.length > 1 && (
        <button
          type="button"
          onClick={onClearFiles}
          className="min-h-10 rounded-md px-3 text-sm font-semibold text-danger hover:bg-danger-soft"
        >
          {t("doctordashboard_eliminar_todos")}
        </button>
      )}
    </div>
  );
}
