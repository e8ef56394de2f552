/**
 * What lies over the application and takes the keyboard: full-screen pages, sheets, dialogs, alarms.
 * Only the uppermost can be reached; the application's root and the layers beneath are inert.
 */
interface ModalLayer {
  element: HTMLElement;
  zIndex: number;
  /** Takes the focus again when the layer goes. */
  focusedBefore: Element | null;
}

const layers: ModalLayer[] = [];

function uppermost(): ModalLayer | undefined {
  return layers.reduce<ModalLayer | undefined>(
    (top, layer) => (top && top.zIndex > layer.zIndex ? top : layer),
    undefined,
  );
}

export const isUppermost = (element: HTMLElement | null) => uppermost()?.element === element;

/** Older screen readers know `aria-hidden` only. */
function setReachable(element: HTMLElement | null, reachable: boolean): void {
  element?.toggleAttribute("inert", !reachable);
  if (reachable) element?.removeAttribute("aria-hidden");
  else element?.setAttribute("aria-hidden", "true");
}

function update(): void {
  const top = uppermost();
  setReachable(document.getElementById("root"), top === undefined);
  for (const layer of layers) setReachable(layer.element, layer === top);
}

/** Answers a function that takes the layer away again. */
export function addModalLayer(layer: ModalLayer): () => void {
  const { element } = layer;
  layers.push(layer);
  update();
  if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });

  return () => {
    layers.splice(layers.indexOf(layer), 1);
    update();
    // What was opened from here has nothing to go back to any more but our own way back.
    for (const other of layers) {
      if (element.contains(other.focusedBefore)) other.focusedBefore = layer.focusedBefore;
    }
    const focusIsFree = document.activeElement === document.body || element.contains(document.activeElement);
    if (focusIsFree && layer.focusedBefore instanceof HTMLElement) {
      layer.focusedBefore.focus({ preventScroll: true });
    }
  };
}
