import { useEffect, useState } from "react";

/** They stand at the foot of the screen, or of the pane that they belong to, also one above the other. */
const BARS = "[data-save-bar], [data-tab-bar], [data-message-composer], [data-at-foot]";
/** A bar that is farther from the foot than this has scrolled away with its form. */
const NEAR_FOOT_PX = 48;

function takenAtFoot(reach: number): number {
  const bars = [...document.querySelectorAll(BARS)]
    .map((bar) => bar.getBoundingClientRect())
    .filter(({ height }) => height > 0)
    .sort((one, other) => other.bottom - one.bottom);
  let free = window.innerHeight;
  for (const { top, bottom } of bars) if (free - bottom < reach) free = Math.min(free, top);
  return window.innerHeight - free;
}

/**
 * Tells how many px bars take at the foot of the screen, now and whenever that changes, until the function that it
 * answers is called. What is taller than a button says in `reach` how far up it would lie over a bar.
 */
export function watchFootRoom(tell: (room: number) => void, reach = NEAR_FOOT_PX): () => void {
  const measure = () => tell(takenAtFoot(reach));
  const sizes = new ResizeObserver(measure);
  sizes.observe(document.body);
  let frame = 0;
  // What arrives may be a bar, or push one to the foot.
  const watchBars = () => {
    for (const bar of document.querySelectorAll(BARS)) sizes.observe(bar);
    cancelAnimationFrame(frame);
    frame = requestAnimationFrame(measure);
  };
  const arrivals = new MutationObserver(watchBars);
  arrivals.observe(document.body, { childList: true, subtree: true });
  watchBars();
  window.addEventListener("scroll", measure, { capture: true, passive: true });
  window.addEventListener("resize", measure);
  return () => {
    sizes.disconnect();
    arrivals.disconnect();
    cancelAnimationFrame(frame);
    window.removeEventListener("scroll", measure, { capture: true });
    window.removeEventListener("resize", measure);
  };
}

/** How many px a bar takes at the foot of the screen now: what floats there stays above it, and in view. */
export function useFootRoom(): number {
  const [room, setRoom] = useState(0);
  useEffect(() => watchFootRoom(setRoom), []);
  return room;
}
