/**
 * For a button outside a form, where the browser checks nothing: whether every figure and date in this place can be
 * read. If not, the first that can't gets the focus and says why.
 */
export function allReadable(place: ParentNode | null): boolean {
  const unreadable = [...(place?.querySelectorAll("input") ?? [])].find(
    (input) => input.validity.customError,
  );
  unreadable?.reportValidity();
  return !unreadable;
}
