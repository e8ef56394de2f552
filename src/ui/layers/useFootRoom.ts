import { useEffect, useState } from "react";

/** They stand at the foot of the screen, or of the pane that they belong to. */
const BARS = "[data-save-bar], [data-tab-bar], [data-message-composer]";
/** A bar that is farther from the foot than this has scrolled away with its form. */
const NEAR_FOOT_PX = 48;

function takenAtFoot(): number {
  const tops = [...document.querySelectorAll(BARS)]
    .map((bar) => bar.getBoundingClientRect())
    .filter(({ height, bottom }) => height > 0 && window.innerHeight - bottom < NEAR_FOOT_PX)
    .map(({ top }) => top);
  return Math.max(0, window.innerHeight - Math.min(...tops));
}

/** How many px a bar takes at the foot of the screen now: what floats there stays above it, and in view. */
export function useFootRoom(): number {
  const [room, setRoom] = useState(0);

  useEffect(() => {
    const measure = () => setRoom(takenAtFoot());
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
  }, []);
  return room;
}
