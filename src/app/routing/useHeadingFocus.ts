import { useLayoutEffect } from "react";

/**
 * A new screen is heard: the focus goes to its `h1` as soon as that is drawn, and a screen reader reads it.
 * The same holds for a page, and for a heading that takes the place of what had the focus. A field that the
 * screen has focused keeps it, and so does whatever the person has moved on to.
 */
export function useHeadingFocus(screen: string) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new screen is the reason to look again
  useLayoutEffect(() => {
    // A bar stays from screen to screen, and its button would keep the focus.
    let pressed = document.activeElement?.matches("button, a") ? document.activeElement : undefined;
    let known: HTMLElement | undefined;

    const look = () => {
      frame = 0;
      const heading = headingInReach();
      if (heading === known) return;
      known = heading;
      if (!heading) return;
      if (document.activeElement === pressed || isFocusAdrift()) {
        heading.tabIndex = -1;
        heading.focus({ preventScroll: true });
      }
      pressed = undefined;
    };
    let frame = requestAnimationFrame(look);
    const changes = new MutationObserver(() => {
      frame ||= requestAnimationFrame(look);
    });
    // On a phone, panes take turns by their classes alone; a page shuts out what it covers after it is drawn.
    changes.observe(document.body, { childList: true, subtree: true, attributeFilter: ["class", "inert"] });
    return () => {
      changes.disconnect();
      cancelAnimationFrame(frame);
    };
  }, [screen]);
}

const isDrawn = (element: Element) => element.getClientRects().length > 0;

function headingInReach() {
  return [...document.querySelectorAll<HTMLElement>("h1:not([inert] *)")].find(isDrawn);
}

/** On nothing, on something that is hidden now, or on the bare frame of a page. */
function isFocusAdrift(): boolean {
  const focused = document.activeElement;
  return !focused || focused.matches("body, body > :not([role$=dialog])") || !isDrawn(focused);
}
