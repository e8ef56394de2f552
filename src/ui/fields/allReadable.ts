/**
 * For a button outside a form, where the browser checks nothing: whether every figure and date in this place can be
 * read. If not, the first that can't gets the focus and says why. A date typed in part counts too: its value is
 * empty, as if there were none.
 */
export function allReadable(place: ParentNode | null): boolean {
  const unreadable = [...(place?.querySelectorAll("input") ?? [])].find(
    // One that is switched off could not say why.
    ({ willValidate, validity }) => willValidate && (validity.customError || validity.badInput),
  );
  unreadable?.reportValidity();
  return !unreadable;
}
