import { type KeyboardEvent, type MouseEvent, useLayoutEffect, useRef } from "react";
import { skipDoubleTap } from "./skipDoubleTap";

/**
 * For a list whose buttons act at once and make a row go or move: the next one slides under the finger, and the
 * second press of a trembling one would act on it too. After such a press the whole list takes none for a
 * moment. Give it what tells the rows apart, in their order. Where the list's end moves the page around it, the
 * "page" rests.
 *
 *     <ul {...useSteadyRows(pages.map(({ preview }) => preview))}>
 */
export function useSteadyRows<List extends HTMLElement>(
  rows: readonly unknown[],
  rests: "list" | "page" = "list",
) {
  const list = useRef<List>(null);
  const drawn = useRef(rows);
  const pressed = useRef(false);

  useLayoutEffect(() => {
    const shifted = drawn.current.some((row, place) => row !== rows[place]);
    drawn.current = rows;
    if (!shifted || !pressed.current) return;
    pressed.current = false;
    skipDoubleTap(rests === "page" ? document.body : list.current, 600);
  });

  return {
    ref: list,
    onClickCapture(event: MouseEvent<List>) {
      // A key still reaches a list that rests.
      const resting = getComputedStyle(event.currentTarget).pointerEvents === "none";
      if (!resting) pressed.current = true;
      else {
        event.preventDefault();
        event.stopPropagation();
      }
    },
    /** Held down, Enter presses a button again and again, for as long as the focus finds one in its place. */
    onKeyDownCapture(event: KeyboardEvent<List>) {
      if (event.repeat && event.key === "Enter" && event.target instanceof HTMLButtonElement) {
        event.preventDefault();
      }
    },
  };
}
