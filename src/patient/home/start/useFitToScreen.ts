import { type RefObject, useLayoutEffect, useRef } from "react";

import { fittingZoom } from "./fitting";

interface FitToScreen {
  area: RefObject<HTMLElement | null>;
  content: RefObject<HTMLDivElement | null>;
}

/**
 * Makes the content as small as it takes to be seen without scrolling. `texts` is whatever changes when
 * the words do.
 */
export function useFitToScreen(texts: unknown): FitToScreen {
  const area = useRef<HTMLElement>(null);
  const content = useRef<HTMLDivElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: other words have another height
  useLayoutEffect(() => {
    if (typeof ResizeObserver === "undefined") return;
    const adjust = () => {
      if (!area.current || !content.current) return;
      const { style } = content.current;
      style.zoom = "1";
      const { textSize } = document.documentElement.dataset;
      style.zoom = String(fittingZoom(content.current.scrollHeight, area.current.clientHeight, textSize));
    };
    adjust();
    document.fonts?.ready.then(adjust);
    const observer = new ResizeObserver(adjust);
    if (area.current) observer.observe(area.current);
    return () => observer.disconnect();
  }, [texts]);

  return { area, content };
}
