import { type ComponentProps, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { createPortal } from "react-dom";
import { lockScroll } from "./lockScroll";
import { addModalLayer, isUppermost } from "./modalLayers";

interface OverlayProps extends ComponentProps<"div"> {
  as?: "div" | "form";
  /** One of `LAYER`. */
  zIndex: number;
  /** What Escape does while this lies uppermost. Without it the key also closes every page beneath. */
  onEscape?: () => void;
}

/**
 * Whatever covers the screen and has to be dealt with first. It is drawn in the document's body, takes the
 * keyboard's focus and gives it back, and everything beneath is out of reach meanwhile. Anything that must
 * stay usable above an open page has to be an overlay too: inside the application's root it would be inert.
 */
export function Overlay({ as = "div", zIndex, onEscape, style, children, ...rest }: OverlayProps) {
  const element = useRef<HTMLDivElement>(null);
  // Read while rendering: a field with `autoFocus` has taken the focus before any effect runs.
  const [focusedBefore] = useState(() => document.activeElement);

  // Before it is painted: a call that arrives by itself would be seen while keys still reach what it covers.
  useLayoutEffect(() => {
    const page = element.current;
    if (!page) return;
    const removeLayer = addModalLayer({ element: page, zIndex, focusedBefore });
    const unlockScroll = lockScroll();
    return () => {
      removeLayer();
      unlockScroll();
    };
  }, [zIndex, focusedBefore]);

  const keepsEscape = onEscape !== undefined;
  const pressed = useEffectEvent(() => onEscape?.());
  useLayoutEffect(() => {
    if (!keepsEscape) return;
    // Ahead of the pages beneath, which hear it on the window too.
    const keepEscape = (event: KeyboardEvent) => {
      if (event.key !== "Escape" || !isUppermost(element.current)) return;
      event.stopImmediatePropagation();
      pressed();
    };
    window.addEventListener("keydown", keepEscape, true);
    return () => window.removeEventListener("keydown", keepEscape, true);
  }, [keepsEscape]);

  // The two kinds take the same attributes here; one type keeps the properties readable.
  const Element = as as "div";
  return createPortal(
    <Element ref={element} tabIndex={-1} style={{ ...style, zIndex }} {...rest}>
      {children}
    </Element>,
    document.body,
  );
}
