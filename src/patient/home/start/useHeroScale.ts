import { type RefObject, useLayoutEffect, useRef } from "react";

import { fittingScale } from "./fitting";

/** What the pillars beside the copy need. */
const LOWEST_SECTION = "18rem";

interface HeroScale {
  section: RefObject<HTMLElement | null>;
  copy: RefObject<HTMLDivElement | null>;
}

/**
 * Sets `--hero-scale` on the copy so that it fits its section; the section grows for what is left over. `texts` and `extras` are whatever changes
 * the copy's height: its words, and what shows only for some people.
 */
export function useHeroScale(texts: unknown, extras: unknown): HeroScale {
  const section = useRef<HTMLElement>(null);
  const copy = useRef<HTMLDivElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: other contents have another height
  useLayoutEffect(() => {
    const adjust = () => {
      const [outer, inner] = [section.current, copy.current];
      if (!outer || !inner) return;
      const { paddingTop, paddingBottom } = getComputedStyle(outer);
      const padding = Number.parseFloat(paddingTop) + Number.parseFloat(paddingBottom);
      outer.style.minHeight = "0";
      fittingScale(outer.clientHeight - padding, (scale) => {
        inner.style.setProperty("--hero-scale", String(scale));
        return inner.scrollHeight;
      });
      outer.style.minHeight = `max(${inner.scrollHeight + padding}px, ${LOWEST_SECTION})`;
    };
    adjust();
    document.fonts?.ready.then(adjust);
    window.addEventListener("resize", adjust);
    return () => window.removeEventListener("resize", adjust);
  }, [texts, extras]);

  return { section, copy };
}
