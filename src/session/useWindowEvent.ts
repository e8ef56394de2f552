import { useEffect, useEffectEvent } from "react";

/** Hears an event of the window for as long as the screen is there and `wanted` holds. */
export function useWindowEvent<Name extends keyof WindowEventMap>(
  name: Name,
  listener: (event: WindowEventMap[Name]) => void,
  wanted = true,
): void {
  const hear = useEffectEvent(listener);
  useEffect(() => {
    if (!wanted) return;
    const heard = (event: WindowEventMap[Name]) => hear(event);
    window.addEventListener(name, heard);
    return () => window.removeEventListener(name, heard);
  }, [name, wanted]);
}
