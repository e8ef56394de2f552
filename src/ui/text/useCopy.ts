import { useEffect, useState } from "react";
import { copyText } from "./copyText";

/** Copies a text. `copied` holds for a moment, and only once the text is in the clipboard. */
export function useCopy(shownFor = 2000) {
  const [copies, setCopies] = useState(0);
  useEffect(() => {
    if (!copies) return;
    const timer = setTimeout(() => setCopies(0), shownFor);
    return () => clearTimeout(timer);
  }, [copies, shownFor]);

  /** Answers whether it worked: a refusal is the caller's to tell. */
  async function copy(text: string): Promise<boolean> {
    const done = await copyText(text);
    setCopies((count) => (done ? count + 1 : 0));
    return done;
  }
  return { copied: copies > 0, copy };
}
