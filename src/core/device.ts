/** An iPhone or an iPad, which calls itself a Mac but has a touch screen. */
export const isIosDevice = () =>
  /iPad|iPhone|iPod/.test(navigator.userAgent) ||
  (navigator.platform === "MacIntel" && navigator.maxTouchPoints > 1);

export const wantsNoMotion = () => window.matchMedia("(prefers-reduced-motion: reduce)").matches;

/** A mouse, and so a keyboard that covers nothing when a field takes the focus. */
export const hasFinePointer = () => window.matchMedia("(pointer: fine)").matches;
