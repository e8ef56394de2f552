/**
 * A `ref` for a box that scrolls and may hold nothing to press: while there is something to scroll, the
 * keyboard can stop on it and scroll it. Not every browser does that by itself.
 */
export function tabStopWhenScrolling(box: HTMLElement | null) {
  if (!box) return;
  const sizes = new ResizeObserver(() => {
    if (box.scrollHeight > box.clientHeight || box.scrollWidth > box.clientWidth) box.tabIndex = 0;
    else box.removeAttribute("tabindex");
  });
  const watch = () => {
    sizes.disconnect();
    for (const element of [box, ...box.children]) sizes.observe(element);
  };
  const contents = new MutationObserver(watch);
  contents.observe(box, { childList: true });
  watch();
  return () => {
    sizes.disconnect();
    contents.disconnect();
  };
}
