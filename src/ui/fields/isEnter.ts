import type { KeyboardEvent } from "react";

/** The Enter that sends: not with Shift, and not the one that ends a word of Chinese or Japanese. */
export function isEnter(event: KeyboardEvent): boolean {
  // Some browsers report that one as 229, with `isComposing` already off.
  const composing = event.nativeEvent.isComposing || event.keyCode === 229;
  return event.key === "Enter" && !event.shiftKey && !composing;
}
