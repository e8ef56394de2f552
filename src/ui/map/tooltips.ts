import type { Marker, Tooltip } from "leaflet";

const MARGIN = 8;
/** Time for the pointer to get from the pin to its card. */
const LINGER_MS = 150;

export function bindName(marker: Marker, content: HTMLElement) {
  marker.bindTooltip(content, { direction: "top", offset: [0, -20], opacity: 0.9 });
}

export function bindCard(marker: Marker, content: HTMLElement) {
  marker.bindTooltip(content, { interactive: true, opacity: 1, className: "doctor-tooltip" });
  let leaving: ReturnType<typeof setTimeout> | undefined;
  // The card's own events arrive here too.
  marker.off("mouseout", marker.closeTooltip);
  marker.on("mouseout", () => {
    leaving = setTimeout(() => marker.closeTooltip(), LINGER_MS);
  });
  marker.on("mouseover remove", () => clearTimeout(leaving));
  // A pin that loses the focus closes its card, which would go before the press has ended.
  content.onmousedown = (event) => event.preventDefault();
  marker.on("tooltipopen", ({ tooltip }) => marker.once("tooltipclose", keepTooltipInMap(tooltip)));
}

/** How far something from `low` to `high` has to move to lie within the limits; its start goes first. */
function overflowOf(low: number, high: number, min: number, max: number): number {
  return low < min ? min - low : Math.min(0, max - high);
}

/** Shifts an open tooltip into its map, and again whenever its size changes. Answers how to stop that. */
function keepTooltipInMap(tooltip: Tooltip): () => void {
  const element = tooltip.getElement();
  const map = element?.closest<HTMLElement>(".leaflet-container");
  if (!element || !map) return () => {};
  let offset = { x: 0, y: 0 };
  let frame = 0;

  function shiftTo(x: number, y: number) {
    offset = { x, y };
    tooltip.options.offset = [x, y];
    tooltip.setLatLng(tooltip.getLatLng()!);
    element!.classList.toggle("tooltip-shifted", x !== 0 || y !== 0);
  }

  function adjust() {
    const [card, limits] = [element!.getBoundingClientRect(), map!.getBoundingClientRect()];
    const dx = Math.round(overflowOf(card.left, card.right, limits.left + MARGIN, limits.right - MARGIN));
    const dy = Math.round(overflowOf(card.top, card.bottom, limits.top + MARGIN, limits.bottom - MARGIN));
    // On the left of a pin the library counts offsets the other way round.
    const side = element!.classList.contains("leaflet-tooltip-left") ? -1 : 1;
    if (dx || dy) shiftTo(offset.x + side * dx, offset.y + dy);
  }

  shiftTo(0, 0);
  const sizes = new ResizeObserver(() => {
    cancelAnimationFrame(frame);
    frame = requestAnimationFrame(adjust);
  });
  sizes.observe(element);
  return () => {
    sizes.disconnect();
    cancelAnimationFrame(frame);
  };
}
