/**
 * Text that can't be read as it stands, a line for each: it leaves its bar, button or cell, a word is torn apart,
 * an ellipsis leaves three letters or fewer, or something lies over it. What scrolls is no finding.
 */
export function cutText(): string[] {
  const found = new Set<string>();
  const HOLDERS = "button, a, td, th, header, nav, label, [role=tab], [role=cell], [role=columnheader]";

  const isForScreenReaders = (element: Element | null): boolean =>
    element !== null &&
    (getComputedStyle(element).clipPath === "inset(50%)" || isForScreenReaders(element.parentElement));
  const linesOf = (text: Text, from = 0, to = text.length) => {
    const range = new Range();
    range.setStart(text, from);
    range.setEnd(text, to);
    return [...range.getClientRects()].filter(({ width }) => width > 0);
  };
  /** How far the letters themselves reach out of a box: the air above and below them may well lie outside. */
  const isOutside = (line: DOMRect, box: DOMRect) =>
    line.left < box.left - 2 ||
    line.right > box.right + 2 ||
    line.top + line.height / 4 < box.top ||
    line.bottom - line.height / 4 > box.bottom;
  const isUnder = (line: DOMRect, box: DOMRect) =>
    Math.min(line.right, box.right) - Math.max(line.left, box.left) > 3 &&
    Math.min(line.bottom, box.bottom) - Math.max(line.top, box.top) > line.height / 4;

  /** What is laid over a card, such as its button. An open menu has several things to press, and may cover all. */
  const laidOver = [...document.querySelectorAll("body :not([inert] *)")]
    .filter((box) => {
      const { position, backgroundColor, pointerEvents } = getComputedStyle(box);
      return (
        position === "absolute" &&
        pointerEvents !== "none" &&
        !/[,/] 0\)$/.test(backgroundColor) &&
        box.checkVisibility({ opacityProperty: true, visibilityProperty: true }) &&
        !box.closest("[role=menu], [role=dialog], [role=listbox]") &&
        box.querySelectorAll("button, a, input").length < 2
      );
    })
    .map((box) => ({ box, edges: box.getBoundingClientRect() }));

  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const text = texts.currentNode as Text;
    const element = text.parentElement!;
    const lines = text.data.trim() ? linesOf(text) : [];
    if (
      lines.length === 0 ||
      element.closest("[inert], [aria-hidden=true], .leaflet-container") ||
      isForScreenReaders(element) ||
      !element.checkVisibility({ opacityProperty: true, visibilityProperty: true })
    )
      continue;
    const report = (what: string, where: Element = element) =>
      found.add(`${what}: "${text.data.trim().slice(0, 60)}" ${where.outerHTML.slice(0, 200)}`);

    // An open menu and a badge may hang out of their bar or button.
    let hangs = false;
    for (let box: Element | null = element; box && box !== document.body; box = box.parentElement) {
      const { overflow, textOverflow, webkitLineClamp, display, position, fontSize } = getComputedStyle(box);
      if (/auto|scroll/.test(overflow) || webkitLineClamp !== "none") break;
      const edges = box.getBoundingClientRect();
      if (textOverflow === "ellipsis" && box.scrollWidth > box.clientWidth) {
        const room = edges.width - Number.parseFloat(fontSize);
        const letters = [...text.data].filter((_, at) => linesOf(text, 0, at + 1)[0]!.width <= room).length;
        if (letters <= 3) report(`cut to ${letters} letters`);
        break;
      }
      // Cut off altogether, it was put away on purpose.
      if (overflow !== "visible" && !lines.some((line) => isUnder(line, edges))) break;
      const holds = overflow !== "visible" || (!hangs && display !== "inline" && box.matches(HOLDERS));
      if (holds && lines.some((line) => isOutside(line, edges))) {
        report(`leaves its ${box.localName}`, box);
        break;
      }
      if (position === "fixed") break;
      hangs ||= position === "absolute";
    }

    // Addresses, names of files and numbers may be broken anywhere.
    for (const { 0: word, index } of text.data.matchAll(
      /(?<![^\s(«"'’-])\p{L}{3,}(?![^\s).,:;!?»"'’…-]|\.\p{L})/gu,
    )) {
      const [first, ...more] = linesOf(text, index, index + word.length);
      if (more.some(({ top }) => top > first!.top + first!.height / 2)) report(`"${word}" is torn apart`);
    }

    // A message scrolls out from under what floats over the conversation.
    const strip = element.closest("[class*=overflow-x-auto], [role=log]");
    // And a page scrolls away under its heading.
    const heading = element.closest("header.sticky");
    const isOnTop = ({ left, top, width, height }: DOMRect) =>
      heading?.contains(document.elementFromPoint(left + width / 2, top + height / 2));
    for (const { box, edges } of laidOver) {
      if (strip && !strip.contains(box)) continue;
      const isLater = text.compareDocumentPosition(box) === Node.DOCUMENT_POSITION_FOLLOWING;
      if (isLater && lines.some((line) => isUnder(line, edges) && !isOnTop(line)))
        report("lies under something", box);
    }
  }
  return [...found];
}
