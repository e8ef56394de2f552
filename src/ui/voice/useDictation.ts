import { useEffect, useRef } from "react";
import { notify } from "@/core/notify";
import { useI18n } from "@/i18n/useI18n";
import { heardSince, heardSteps, heardText, joinHeard } from "./heardText";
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

/** `base` is the text that the run adds to; it holds, as corrected by hand, what the steps `inBase` had heard. */
const newRun = (text: string) => ({
  base: text,
  written: text,
  steps: [] as string[],
  inBase: [] as string[],
});

/** Fills a field by voice, in the interface's language. Tells the user why when it cannot. */
export function useDictation({
  text,
  onText,
  continuous = false,
  onDenied,
  onUnsupported,
}: DictationOptions) {
  const { t, languageTag } = useI18n();
  const field = useRef({ text, onText });
  useEffect(() => {
    field.current = { text, onText };
  });
  const run = useRef(newRun(""));

  const { listening, start, stop, abort } = useSpeechRecognition({
    locale: languageTag,
    continuous,
    onRun: () => {
      run.current = newRun(field.current.text);
    },
    onResults: ({ results }) => {
      const now = run.current;
      const { text, onText } = field.current;
      // A correction by hand stays: only what is said after it joins the text.
      if (text !== now.written) Object.assign(now, { base: text, inBase: now.steps });
      now.steps = heardSteps(results);
      const { standing, added } = heardSince(now.inBase, heardText(results));
      now.inBase = standing;
      now.written = joinHeard(now.base, added);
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
