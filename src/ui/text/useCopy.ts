import { useState } from "react";
import { useDelay } from "@/session/useDelay";
import { copyText } from "./copyText";

/** Copies a text. `copied` holds for a moment, and only once the text is in the clipboard. */
export function useCopy(shownFor = 2000) {
  const [copies, setCopies] = useState(0);
  useDelay(copies, shownFor, () => setCopies(0));

  /** Answers whether it worked: a refusal is the caller's to tell. */
  async function copy(text: string): Promise<boolean> {
    const done = await copyText(text);
    setCopies((count) => (done ? count + 1 : 0));
    return done;
  }
  return { copied: copies > 0, copy };
}
