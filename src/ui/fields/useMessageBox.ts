import { type FormEvent, type KeyboardEvent, useEffect, useRef } from "react";
import { hasFinePointer } from "@/core/device";
import { isEnter } from "./isEnter";
import { useGrowingBox } from "./useGrowingBox";

interface MessageBoxOptions {
  /** An answer is on its way: nothing more can be sent until it is there. */
  busy: boolean;
  nothingToSend: boolean;
  onSend: () => void;
}

/** Where a message is written: Enter sends it, and after the answer the keyboard writes the next one. */
export function useMessageBox({ busy, nothingToSend, onSend }: MessageBoxOptions) {
  const box = useRef<HTMLTextAreaElement>(null);
  const returnToBox = useRef(false);

  // The box loses the keyboard's focus while it is disabled. On a phone it would bring up the keyboard again.
  useEffect(() => {
    if (busy || !returnToBox.current) return;
    returnToBox.current = false;
    if (hasFinePointer()) box.current?.focus();
  }, [busy]);

  useGrowingBox(box);

  function submit(event: FormEvent) {
    event.preventDefault();
    if (busy || nothingToSend) return;
    returnToBox.current = document.activeElement === box.current;
    onSend();
  }

  function submitOnEnter(event: KeyboardEvent<HTMLTextAreaElement>) {
    if (!isEnter(event)) return;
    event.preventDefault();
    event.currentTarget.form?.requestSubmit();
  }

  return { box, submit, submitOnEnter };
}
