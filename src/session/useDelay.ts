import { useEffect, useEffectEvent } from "react";

/**
 * Does something a while after an occasion has come, unless it has gone or the screen has closed by then.
 * Another occasion starts the wait anew.
 *
 *     useDelay(notice, 3000, () => setNotice(undefined));
 */
export function useDelay(occasion: unknown, afterMs: number, onDue: () => unknown): void {
  const due = useEffectEvent(onDue);
  useEffect(() => {
    if (!occasion) return;
    const timer = setTimeout(() => due(), afterMs);
    return () => clearTimeout(timer);
  }, [occasion, afterMs]);
}
