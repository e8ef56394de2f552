import { useEffect, useRef } from "react";
import { tabStopWhenScrolling } from "../display/tabStop";

/**
 * Keeps the end of a growing conversation in view. Whoever scrolls up to read is left alone until they come
 * back to the end, or ask something (`asked` changes). `nearEnd` is in pixels.
 */
export function useFollowEnd(asked: unknown, nearEnd = 48) {
  const scroller = useRef<HTMLDivElement>(null);
  const following = useRef(true);

  useEffect(() => {
    const box = scroller.current!;
    box.scrollTo({ top: box.scrollHeight, behavior: "instant" });
    let before = box.scrollTop;
    const look = () => {
      const atEnd = box.scrollHeight - box.scrollTop - box.clientHeight < nearEnd;
      // A smooth scroll on its way down is not at the end either, but only people scroll up.
      if (atEnd) following.current = true;
      else if (box.scrollTop < before) following.current = false;
      before = box.scrollTop;
    };
    const observer = new ResizeObserver(() => {
      if (following.current) box.scrollTo({ top: box.scrollHeight });
    });
    observer.observe(box);
    for (const content of box.children) observer.observe(content);
    box.addEventListener("scroll", look, { passive: true });
    return () => {
      observer.disconnect();
      box.removeEventListener("scroll", look);
    };
  }, [nearEnd]);

  useEffect(() => tabStopWhenScrolling(scroller.current), []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new question is the reason to scroll
  useEffect(() => {
    following.current = true;
    scroller.current?.scrollTo({ top: scroller.current.scrollHeight });
  }, [asked]);

  return scroller;
}
