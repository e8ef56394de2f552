/** An iPhone or an iPad, which calls itself a Mac but has a touch screen. */
export const isIosDevice = () =>
  /iPad|iPhone|iPod/.test(navigator.userAgent) ||
  (navigator.platform === "MacIntel" && navigator.maxTouchPoints > 1);
