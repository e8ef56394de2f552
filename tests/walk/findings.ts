import { AxeBuilder } from "@axe-core/playwright";
import type { Page } from "@playwright/test";

const WCAG_22_AA = ["wcag2a", "wcag2aa", "wcag21a", "wcag21aa", "wcag22aa"];

/** What is wrong with the screen as it stands, a line for each thing. */
export async function findings(page: Page): Promise<string[]> {
  // The legacy mode needs no second tab, and leaves frames of other sites alone.
  const { violations } = await new AxeBuilder({ page }).setLegacyMode().withTags(WCAG_22_AA).analyze();
  const barriers = violations.flatMap(({ id, nodes }) =>
    nodes
      .filter(({ any }) => !any.some(isOnlyCovered))
      .map(({ html, any, all, none }) => {
        const [reason] = [...any, ...all, ...none];
        return `${id}: ${reason?.message} ${html.slice(0, 200)}`;
      }),
  );
  return [...barriers, ...(await page.evaluate(scrollingSideways)), ...(await page.evaluate(turnedRound))];
}

/** A button is not too small because an open menu, or the bar that it scrolls under, covers part of it. */
const isOnlyCovered = ({ data }: { data?: { messageKey?: string } }) =>
  data?.messageKey === "partiallyObscured";

/** A strip or a table that is meant to scroll sideways says so with `overflow-x-auto`. */
function scrollingSideways(): string[] {
  const scrolls = (box: Element) =>
    box === document.documentElement ||
    (/auto|scroll/.test(getComputedStyle(box).overflowX) &&
      !box.matches("[class*=overflow-x-auto], textarea"));
  return [...document.querySelectorAll("*")]
    .filter((box) => box.scrollWidth > box.clientWidth + 1 && scrolls(box))
    .map((box) => {
      const { left, right } = box.getBoundingClientRect();
      const outside = [...box.querySelectorAll(":not([class*=overflow-x-auto] *)")].findLast((inner) => {
        const edges = inner.getBoundingClientRect();
        return edges.width > 0 && (edges.right > right + 1 || edges.left < left - 1);
      });
      return `scrolls ${box.scrollWidth - box.clientWidth} px sideways: ${(outside ?? box).outerHTML.slice(0, 200)}`;
    });
}

/** On an Arabic page "10 años" reads "años 10", unless it keeps its own direction. */
function turnedRound(): string[] {
  const found: string[] = [];
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const text = texts.currentNode as Text;
    const start = /^[\d\s.,/%-]*\d\s+(?=\p{Script=Latin})/u.exec(text.data);
    if (!start || /\p{Script=Arabic}/u.test(text.data) || text.parentElement?.closest("[inert]")) continue;
    const [number, word] = [text.data.search(/\d/), start[0].length].map((at) => {
      const letter = new Range();
      letter.setStart(text, at);
      letter.setEnd(text, at + 1);
      return letter.getBoundingClientRect();
    });
    if (number!.top === word!.top && number!.left > word!.left) found.push(`wants a <bdi>: ${text.data}`);
  }
  return found;
}
