let locks = 0;
let overflowBefore = "";

/**
 * Keeps the document from scrolling behind what lies above it. Full-screen pages and other overlays
 * share one count: whichever closes last gives the document its scrolling back.
 */
export function lockScroll(): () => void {
  if (locks === 0) {
    overflowBefore = document.body.style.overflow;
    document.body.style.overflow = "hidden";
  }
  locks += 1;
  let held = true;
  return () => {
    if (!held) return;
    held = false;
    locks -= 1;
    if (locks === 0) document.body.style.overflow = overflowBefore;
  };
}
