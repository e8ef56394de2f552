import { useEffect, useEffectEvent, useRef } from "react";

/**
 * Closes a question when the request that it has confirmed has ended, well or not. Until then it can be closed by
 * hand, which calls nothing off: `busy` tells of this row's request only, so that no other row's question waits
 * for it, or closes with it.
 */
export function useClosedByAnswer(busy: boolean, onClose: () => void) {
  const before = useRef(busy);
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (before.current && !busy) close();
    before.current = busy;
  }, [busy]);
}
