import { useRef, useState } from "react";

/**
 * Whose turn it is to write the conversation: the newest question or opened session alone.
 * Beginning another one, or stopping, calls off what ran before.
 */
export function useTurn() {
  const newest = useRef<AbortController>(undefined);
  const [isLoading, setIsLoading] = useState(false);

  function stop() {
    newest.current?.abort();
    newest.current = undefined;
    setIsLoading(false);
  }
  return {
    isLoading,
    /** Known at once, where `isLoading` waits for the next rendering. */
    isTaken: () => newest.current !== undefined,
    begin: () => {
      newest.current?.abort();
      newest.current = new AbortController();
      setIsLoading(true);
      return newest.current.signal;
    },
    stop,
    end: (signal: AbortSignal) => {
      if (!signal.aborted) stop();
    },
  };
}
