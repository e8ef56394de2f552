import { useEffect, useEffectEvent, useRef } from "react";
import { useBackHandler } from "./backHandlers";
import { isAway, openQuestion } from "./leaveGuards";

/** The key in a history entry's state that says which layer pushed the entry. */
const MARKER_KEY = "telauPage";
/** And how many layers' entries lie on that of the screen, this one included. */
const DEPTH_KEY = "telauPageDepth";

/** Every marker of this run, in the order in which the layers opened. */
const markers: string[] = [];

interface PendingBack {
  marker: string;
  timer: number;
}

/** The way back of a layer that closed a moment ago. One that opens in the same moment takes its entry over. */
let pendingBack: PendingBack | undefined;

/** Entries left behind by layers that closed beneath something else. */
const covered = new Set<string>();

/** Goes on when the browser comes back to such an entry: it holds nothing that the one below doesn't. */
function passOverCovered(): void {
  if (covered.delete(String(currentMarker()))) window.history.back();
}

/**
 * Whether a layer closes when the browser arrives at an entry: when the entry belongs neither to it nor
 * to a layer opened above it. Pages stacked on one another thus close one at a time.
 */
export function closesAt(entryMarker: unknown, ownMarker: string, opened: readonly string[]): boolean {
  return opened.indexOf(entryMarker as string) < opened.indexOf(ownMarker);
}

function currentMarker(): unknown {
  return (window.history.state as Record<string, unknown> | null)?.[MARKER_KEY];
}

/** The entries between here and the screen's own. After a reload they are still there, though no layer is open. */
export function layerEntries(): number {
  return (window.history.state as Record<string, number> | null)?.[DEPTH_KEY] ?? 0;
}

function newMarker(): string {
  const marker = `telau-page-${Date.now()}-${Math.random().toString(36).slice(2, 7).padEnd(5, "0")}`;
  markers.push(marker);
  return marker;
}

/** The copy keeps what the screen below and the router hold in the entry. */
function markedState(marker: string) {
  return { ...(window.history.state as object | null), [MARKER_KEY]: marker };
}

function enterHistory(marker: string): void {
  // Without an entry, the layer closes when the browser is back.
  if (isAway()) return;
  const replaced = pendingBack && currentMarker() === pendingBack.marker;
  try {
    if (replaced) {
      window.clearTimeout(pendingBack?.timer);
      pendingBack = undefined;
      window.history.replaceState(markedState(marker), "");
    } else {
      window.history.pushState({ ...markedState(marker), [DEPTH_KEY]: layerEntries() + 1 }, "");
    }
  } catch {
    // The browser refuses when there are too many calls: the layer still opens, without its entry.
  }
}

let leaving = false;

/**
 * For a layer that belongs to an address, which has to go with it. Goes back out of the layer's own entry;
 * arriving on the address's entry, the browser calls the layer's `onClose` again, and this answers false:
 * now the address can be replaced. Otherwise the browser's back would open the layer for ever.
 */
export function leaveHistoryLayer(): boolean {
  if (currentMarker() === undefined) return false;
  if (!leaving) {
    leaving = true;
    window.addEventListener("popstate", () => (leaving = false), { once: true, capture: true });
    window.history.back();
  }
  return true;
}

/**
 * Gives something that opens over a screen a history entry of its own while `open`: the browser's back
 * and the phone's call `onClose`, and closing it in another way takes the entry back.
 */
export function useHistoryLayer(open: boolean, onClose: () => void): void {
  useBackHandler(open, onClose);
  const close = useEffectEvent(onClose);
  const own = useRef<{ marker?: string; back?: PendingBack }>({});

  useEffect(() => {
    if (!open) return;
    const layer = own.current;

    if (layer.back) {
      window.clearTimeout(layer.back.timer);
      if (pendingBack === layer.back) pendingBack = undefined;
      layer.back = undefined;
    }
    if (!layer.marker || currentMarker() !== layer.marker) {
      layer.marker = newMarker();
      enterHistory(layer.marker);
    }

    const navigated = () => {
      const { marker } = layer;
      if (marker && !closesAt(currentMarker(), marker, markers)) return;
      layer.marker = undefined;
      close();
      if (!marker || !openQuestion()) return;
      // It asks first: until the answer the layer is as open as before.
      layer.marker = marker;
      enterHistory(marker);
    };
    window.addEventListener("popstate", navigated);

    return () => {
      window.removeEventListener("popstate", navigated);
      const { marker } = layer;
      if (!marker) return;
      const back: PendingBack = {
        marker,
        timer: window.setTimeout(() => {
          if (pendingBack === back) pendingBack = undefined;
          layer.back = undefined;
          layer.marker = undefined;
          if (currentMarker() === marker) {
            window.history.back();
          } else {
            covered.add(marker);
            window.addEventListener("popstate", passOverCovered);
          }
        }),
      };
      layer.back = back;
      pendingBack = back;
    };
  }, [open]);
}
