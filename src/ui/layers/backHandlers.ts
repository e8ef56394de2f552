import { useEffect, useEffectEvent } from "react";

type BackHandler = () => void;

/** Whatever is open and wants the phone's back button; the last one opened is asked. */
const handlers: BackHandler[] = [];

/** Answers a function that takes the handler out again. */
function pushBackHandler(handler: BackHandler): () => void {
  handlers.push(handler);
  return () => {
    const position = handlers.lastIndexOf(handler);
    if (position >= 0) handlers.splice(position, 1);
  };
}

/** Answers whether anything was open to take the press. */
export function runTopBackHandler(): boolean {
  const top = handlers.at(-1);
  top?.();
  return top !== undefined;
}

/** Takes the phone's back button while `active`, for what has no history entry: `useHistoryLayer` takes both. */
export function useBackHandler(active: boolean, handler: BackHandler): void {
  const handleNewest = useEffectEvent(handler);
  useEffect(() => {
    if (active) return pushBackHandler(() => handleNewest());
  }, [active]);
}
