import { useState } from "react";
import { notify } from "@/core/notify";
import { useI18n } from "@/i18n/useI18n";
import { useDelay } from "@/session/useDelay";
import { copyText } from "./copyText";

/** Copies a text. `copied` holds for a moment, and only once the text is in the clipboard. */
export function useCopy(shownFor = 2000) {
  const { t } = useI18n();
  const [copies, setCopies] = useState(0);
  useDelay(copies, shownFor, () => setCopies(0));

  /** Answers whether it worked: a refusal is the caller's to tell. */
  async function copy(text: string): Promise<boolean> {
    const done = await copyText(text);
    setCopies((count) => (done ? count + 1 : 0));
    return done;
  }

  /** The clipboard may still hold something else, such as another patient's note: a refusal is told. */
  async function copyOrTell(text: string) {
    if (!(await copy(text))) notify(t("creport_error"), "error");
  }
  return { copied: copies > 0, copy, copyOrTell };
}
