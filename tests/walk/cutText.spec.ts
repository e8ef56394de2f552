/*
 * Feeds small snippets of HTML to cutText in a real browser, since its findings depend on layout,
 * and compares what it reports with what each snippet should give.
 */
import { expect, test } from "@playwright/test";
import { cutText } from "./cutText";

/**
 * A pattern stands for exactly one finding, undefined for none. Widths decide the ellipsis cases:
 * 3rem is 48 px, less one letter size of 16 px leaves 32 px, room for three letters or fewer,
 * while 7rem leaves 96 px and passes.
 */
const cases: [page: string, finding: RegExp | undefined][] = [
  ['<header style="height: 2rem; width: 3rem">Better health. Brighter lives.</header>', /^leaves its header/],
  ['<button style="width: 3rem">Enregistrer</button>', /^leaves its button/],
  ['<p style="width: 3rem; overflow: hidden">Enregistrer</p>', /^leaves its p/],
  ['<p style="width: 3rem; overflow-wrap: anywhere">Videoconsulta</p>', /^"Videoconsulta" is torn apart/],
  ['<p class="cut" style="width: 3rem">Carmen Navarro</p>', /^cut to \d letters/],
  [
    '<button style="position: relative; width: 5rem">Prevention <i style="position: absolute; top: 0; right: 0; background: #fff">Open</i></button>',
    /^lies under something/,
  ],
  [
    '<header class="sticky">Where he is</header><i style="position: absolute; inset: 0; background: #fff">Map</i>',
    /^lies under something/,
  ],
  ['<p class="cut" style="width: 7rem">Carmen Navarro Gil</p>', undefined],
  ['<nav style="overflow-x: auto; width: 4rem; white-space: nowrap">Home Patients Agenda</nav>', undefined],
  ['<p style="width: 6rem; overflow-wrap: anywhere">lucia.fernandez@demo.test</p>', undefined],
  ['<p style="width: 6rem; overflow-wrap: anywhere">electrocardiograma.pdf</p>', undefined],
  [
    '<p style="height: 1rem; overflow: hidden"><b style="display: block; margin-top: 2rem">Later</b></p>',
    undefined,
  ],
  ['<p style="clip-path: inset(50%); width: 1px; overflow: hidden">For screen readers</p>', undefined],
  [
    '<header style="height: 2rem"><div style="position: absolute; top: 3rem">Lucía <button>Sign out</button></div></header>',
    undefined,
  ],
  [
    '<header class="sticky" style="position: sticky; top: 0; z-index: 1">Where he is</header><i style="position: absolute; inset: 0; background: #fff">Map</i>',
    undefined,
  ],
  ['<button style="line-height: 0.9">Save</button>', undefined],
  [
    '<p>Month</p><ul style="position: absolute; top: 0; background: #fff"><button>A</button><button>B</button></ul>',
    undefined,
  ],
];

test("text that can't be read is found, and what scrolls or ends in an ellipsis is not", async ({ page }) => {
  for (const [content, finding] of cases) {
    // Replaces the whole document, so nothing of the last case remains and the style has to come
    // along each time.
    await page.setContent(
      `<style>.cut { overflow: hidden; text-overflow: ellipsis; white-space: nowrap }</style>${content}`,
    );
    // The function is sent to the browser as source, so it can use only what its own body defines.
    const found = await page.evaluate(cutText);
    // The snippet is the message, which tells the failing case from the others in the loop.
    expect(found, content).toEqual(finding ? [expect.stringMatching(finding)] : []);
  }
});
