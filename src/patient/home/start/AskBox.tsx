/*
 * Draws a rounded box with three buttons: one over its full area and a microphone, which both call
 * onAsk, and a paperclip that opens the file picker. No text is held or passed on here; picked
 * files go straight from the picker to onFiles.
 */
import { Mic, Paperclip, Sparkles } from "lucide-react";
import { useRef } from "react";
import { useI18n } from "@/i18n/useI18n";
import { FilePicker } from "@/ui/fields/FilePicker";

interface AskBoxProps {
  onAsk: () => void;
  onFiles: (files: File[]) => void;
}

/** Looks like a field, but is the way to the chat, where the question is typed. */
export function AskBox({ onAsk, onFiles }: AskBoxProps) {
  const { t } = useI18n();
  // The paperclip forwards its click to the picker's input, which opens the browser's file dialog.
  const picker = useRef<HTMLInputElement>(null);
  // Serves as tooltip and as accessible name, because the button holds just an icon; the same goes
  // for dictate.
  const attach = t("doctorhome_adjuntar_cualquier_archivo_clinico_p");
  const dictate = t("patienthome_dictar_pregunta");
  // The first button covers the whole box. The two round ones come after it and are positioned
  // too, so they lie on top and get their own clicks; without relative the first would catch them.
  return (
    <div>
      <div className="relative flex h-14 tablet:h-15 items-center justify-between rounded-full border-2 border-brand bg-surface px-1 shadow-md">
        <button
          type="button"
          onClick={onAsk}
          className="absolute inset-0 truncate rounded-full ps-12 pe-13 large-text:text-sm text-start text-muted"
        >
          {t("patienthome_pregunta_a_telau_ai")}
        </button>
        <button
          type="button"
          title={attach}
          aria-label={attach}
          onClick={() => picker.current?.click()}
          className="relative flex size-11 items-center justify-center rounded-full text-muted hover:bg-sunken"
        >
          <Paperclip size={21} aria-hidden />
        </button>
        <button
          type="button"
          title={dictate}
          aria-label={dictate}
          onClick={onAsk}
          className="relative flex size-11 items-center justify-center rounded-full bg-brand text-white transition hover:bg-brand-strong active:scale-95"
        >
          <Mic size={21} aria-hidden />
        </button>
        <FilePicker ref={picker} onPick={onFiles} />
      </div>
      <p className="mt-1.5 flex items-center justify-center gap-1.5 text-xs text-muted tablet:text-base">
        <Sparkles size={14} aria-hidden className="shrink-0 text-brand" />
        {t("phm_helper")}
      </p>
    </div>
  );
}
