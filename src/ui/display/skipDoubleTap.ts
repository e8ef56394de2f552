/** For a moment no tap reaches this element: the second one of a trembling finger would press what nobody has read. */
export function skipDoubleTap(element: HTMLElement | null, milliseconds = 300): void {
  element?.animate({ pointerEvents: ["none", "none"] }, milliseconds);
}
