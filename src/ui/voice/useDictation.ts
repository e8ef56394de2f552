import { useEffect, useRef } from "react";
import { notify } from "@/core/notify";
import { useI18n } from "@/i18n/useI18n";
import { heardText, joinHeard } from "./heardText";
import { useSpeechRecognition } from "./useSpeechRecognition";

interface DictationOptions {
  /** The field's text and how to change it: what is heard joins what stands there. */
  text: string;
  onText: (text: string) => void;
  /** Goes on until stopped and shows words while they are being said; otherwise one phrase at a time. */
  continuous?: boolean;
  /** In place of the usual notices: the microphone is refused, the browser cannot listen. */
  onDenied?: () => void;
  onUnsupported?: () => void;
}

const wordsOf = (text: string) => text.split(/\s+/).filter(Boolean);

/** Fills a field by voice, in the interface's language. Tells the user why when it cannot. */
export function useDictation({
  text,
  onText,
  continuous = false,
  onDenied,
  onUnsupported,
}: DictationOptions) {
  const { t, locale } = useI18n();
  const field = useRef({ text, onText });
  useEffect(() => {
    field.current = { text, onText };
  });
  const run = useRef({ base: "", written: "", heard: "", words: 0 });

  const { listening, start, stop, abort } = useSpeechRecognition({
    locale,
    continuous,
    onRun: () => {
      const { text } = field.current;
      run.current = { base: text, written: text, heard: "", words: 0 };
    },
    onResults: ({ results }) => {
      const now = run.current;
      const { text, onText } = field.current;
      // A correction by hand stays: only what is said after it joins the text.
      if (text !== now.written) Object.assign(now, { base: text, words: wordsOf(now.heard).length });
      now.heard = heardText(results);
      now.written = joinHeard(now.base, wordsOf(now.heard).slice(now.words).join(" "));
      field.current.text = now.written;
      onText(now.written);
    },
    onDenied: onDenied ?? (() => notify(t("microphone_permission_denied"))),
  });

  const toggle = () => {
    if (listening) stop();
    else if (start()) return;
    else if (onUnsupported) onUnsupported();
    else notify(t("browser_not_support_voice_recognition"));
  };

  /** `cancel` is for the moment of sending: no late word refills the emptied field. */
  return { listening, toggle, stop, cancel: abort };
}
