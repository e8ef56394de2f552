/** The home's smallest words have 13 px, and nobody is asked to read less than 12. */
const SMALLEST_ZOOM = 12 / 13;

/** How far content shrinks to be seen whole; the rest scrolls. Larger text, once chosen, is never made smaller again. */
export function fittingZoom(contentHeight: number, visibleHeight: number, textSize: string | undefined) {
  if (contentHeight <= visibleHeight || textSize === "lg" || textSize === "xl") return 1;
  return Math.max(SMALLEST_ZOOM, visibleHeight / contentHeight);
}

const SMALLEST_SCALE = 0.6;
const STEP = 0.05;

/** The largest scale, in steps, at which something fits; `heightAt` draws it and answers its height. */
export function fittingScale(available: number, heightAt: (scale: number) => number): number {
  let scale = 1;
  while (heightAt(scale) > available && scale > SMALLEST_SCALE) {
    // Rounded at every step, or the scale would drift.
    scale = Math.round((scale - STEP) * 100) / 100;
  }
  return scale;
}
