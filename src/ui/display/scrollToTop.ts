/** The `ref` of a view that takes the place of a scrolled one: whatever scrolls around it starts at the top. */
export function scrollToTop(appeared: HTMLElement | null) {
  for (let box = appeared?.parentElement; box; box = box.parentElement) {
    box.scrollTo({ top: 0, behavior: "instant" });
  }
}
