import { type RefObject, useEffect, useEffectEvent, useRef } from "react";

/**
 * Closes a menu or a panel when somebody presses outside it or the Escape key. The ref belongs on the
 * element that holds both the button or field and what it opens.
 */
export function useDismiss(open: boolean, onClose: () => void): RefObject<HTMLDivElement | null> {
  const holder = useRef<HTMLDivElement>(null);
  const close = useEffectEvent(onClose);

  useEffect(() => {
    if (!open) return;
    const pressed = (event: Event) => {
      if (!holder.current?.contains(event.target as Node)) close();
    };
    const closeOnEscape = (event: KeyboardEvent) => {
      if (event.key !== "Escape") return;
      // A page that the menu stands on would close on the same key.
      event.preventDefault();
      // The focus goes back first: a field may open its list when it gets the focus.
      if (holder.current?.contains(document.activeElement)) {
        holder.current.querySelector<HTMLElement>("[aria-expanded], input")?.focus();
      }
      close();
    };
    document.addEventListener("pointerdown", pressed);
    document.addEventListener("keydown", closeOnEscape);
    return () => {
      document.removeEventListener("pointerdown", pressed);
      document.removeEventListener("keydown", closeOnEscape);
    };
  }, [open]);

  return holder;
}
