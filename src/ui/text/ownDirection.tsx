import type { ReactNode } from "react";

// On an Arabic page "10 años" would read "años 10", and an English sentence would begin with its full stop.
// `dir="auto"` would mend that, but turn an Arabic sentence round that begins with "TELAU".
const runsLeftToRight = (text: string) =>
  /\p{L}/u.test(text) && !/[\p{Script=Arabic}\p{Script=Hebrew}]/u.test(text);

/** For words of the catalogs or of the backend that share a line with others. Whole lines need nothing. */
export function ownDirection(text: ReactNode): ReactNode {
  return typeof text === "string" && runsLeftToRight(text) ? <bdi dir="ltr">{text}</bdi> : text;
}

/** Called once. On a right-to-left page it marks the blocks in another language; the theme does the rest. */
export function startOwnDirection() {
  const root = document.documentElement;
  new MutationObserver((changes) => {
    if (root.dir !== "rtl") return;
    for (const { type, target, addedNodes } of changes) {
      for (const node of type === "childList" ? addedNodes : [target]) markBlocksOf(node);
    }
  }).observe(root, { subtree: true, childList: true, characterData: true, attributeFilter: ["dir"] });
}

function markBlocksOf(node: Node) {
  if (!(node instanceof Text)) return node.childNodes.forEach(markBlocksOf);
  let block = node.parentElement;
  while (block && getComputedStyle(block).display === "inline") block = block.parentElement;
  block?.toggleAttribute("data-left-to-right", runsLeftToRight(block.textContent ?? ""));
}
