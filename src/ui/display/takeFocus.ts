/**
 * A `ref` for what takes the place of the button that was just pressed: the focus goes there, and a screen
 * reader reads it. The element needs `tabIndex={-1}` and `outline-none`.
 */
export const takeFocus = (element: HTMLElement | null) => element?.focus({ preventScroll: true });

/** The same for the title of what takes the place of a form that was sent from far down the page. */
export function arrive(title: HTMLElement | null) {
  if (title) window.scrollTo(0, 0);
  takeFocus(title);
}
