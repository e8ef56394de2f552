/**
 * What lies over the application and takes the keyboard: full-screen pages, sheets, dialogs, alarms.
 * Only the uppermost can be reached; the application's root and the layers beneath are inert.
 */
interface ModalLayer {
  element: HTMLElement;
  zIndex: number;
}

const layers: ModalLayer[] = [];

function uppermost(): ModalLayer | undefined {
  return layers.reduce<ModalLayer | undefined>(
    (top, layer) => (top && top.zIndex > layer.zIndex ? top : layer),
    undefined,
  );
}

export const isUppermost = (element: HTMLElement | null) => uppermost()?.element === element;

function update(): void {
  const top = uppermost();
  document.getElementById("root")?.toggleAttribute("inert", top !== undefined);
  for (const layer of layers) layer.element.toggleAttribute("inert", layer !== top);
}

/** Answers a function that takes the layer away again. */
export function addModalLayer(element: HTMLElement, zIndex: number): () => void {
  const layer = { element, zIndex };
  layers.push(layer);
  update();
  return () => {
    layers.splice(layers.indexOf(layer), 1);
    update();
  };
}
