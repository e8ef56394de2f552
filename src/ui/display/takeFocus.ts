/**
 * A `ref` for what takes the place of the button that was just pressed: the focus goes there, and a screen
 * reader reads it. The element needs `tabIndex={-1}` and `outline-none`.
 */
export const takeFocus = (element: HTMLElement | null) => element?.focus({ preventScroll: true });
