import { useEffect, useEffectEvent } from "react";

/**
 * Goes on once a success has been on screen for a moment. Whoever has left by then is not fetched back:
 * `onLeft` does what has to be done all the same.
 */
export function useHandOver(active: boolean, afterMs: number, onDue: () => void, onLeft?: () => void) {
  const goOn = useEffectEvent(onDue);
  const leave = useEffectEvent(() => onLeft?.());
  useEffect(() => {
    if (!active) return;
    let due = false;
    const timer = setTimeout(() => {
      due = true;
      goOn();
    }, afterMs);
    return () => {
      clearTimeout(timer);
      if (!due) leave();
    };
  }, [active, afterMs]);
}
