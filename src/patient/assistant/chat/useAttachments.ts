import { type ChangeEvent, useCallback, useRef, useState } from "react";
import { takeIn } from "./attachments";
import type { ChatAttachment } from "./conversation";

/** The files that wait for the next question to the assistant. */
export function useAttachments() {
  const [attachments, setAttachments] = useState<ChatAttachment[]>([]);
  const clearings = useRef(0);

  const add = useCallback((files: Iterable<File>) => {
    const before = clearings.current;
    takeIn(files, (attachment) => {
      // A picture read to its end after a sign-out would wait for the next person.
      if (clearings.current === before) setAttachments((now) => [...now, attachment]);
    });
  }, []);

  const remove = useCallback((id: string) => {
    setAttachments((now) => now.filter((attachment) => attachment.id !== id));
  }, []);

  const clear = useCallback(() => {
    clearings.current++;
    setAttachments([]);
  }, []);

  return {
    attachments,
    onAddAttachments: add,
    onRemoveAttachment: remove,
    onClearAttachments: clear,
    handlePdfChange: (event: ChangeEvent<HTMLInputElement>) =>
      add([...(event.target.files ?? [])].slice(0, 1)),
    /** Empties the list for a question that takes them along. */
    takeAttachments: () => {
      setAttachments([]);
      return attachments;
    },
  };
}
