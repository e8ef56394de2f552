/*
 * Draws short Markdown texts to static HTML and compares the markup, mostly for figures whose
 * signs look like Markdown. `shown` strips the classes, so a change of styling breaks no case.
 * Tests that expect the whole output also prove that nothing else was added; the others look for a
 * fragment. `plainWords` is tested on its own, as it works on the source text without drawing it.
 */
import { createElement } from "react";
import { renderToStaticMarkup } from "react-dom/server";
import { expect, test } from "vitest";
import { plainWords } from "./figureMarks";
import { Markdown } from "./Markdown";

const shown = (text: string, renderLink?: Parameters<typeof Markdown>[0]["renderLink"]) =>
  renderToStaticMarkup(createElement(Markdown, { text, renderLink })).replace(/ class="[^"]*"/g, "");

test.each([
  ["a page", "[ver](https://telau.example/a?b=1&c=2)", 'href="https://telau.example/a?b=1&amp;c=2"'],
  ["a bare address", "mira www.telau.example", 'href="http://www.telau.example/"'],
])("%s becomes a link that tells the page nothing", (_, text, href) => {
  expect(shown(text)).toContain(`<a ${href} target="_blank" rel="noopener noreferrer">`);
});

// `drawLink` returns the bare children when `safeWebAddress` answers nothing.
test.each([
  ["a script", "[pulsa](javascript:alert(1))"],
  ["a mail address", "[pulsa](mailto:ayuda@telau.example)"],
  ["a telephone number", "[pulsa](tel:803000000)"],
  ["data", "[pulsa](data:text/html,hola)"],
  ["an address inside the application", "[pulsa](/logout)"],
])("%s behind a link leaves its words alone", (_, text) => {
  expect(shown(text)).toBe('<div dir="auto"><p>pulsa</p></div>');
});

// The text itself is the expected markup, so a row must hold no character that React escapes, such
// as `<` or `&`. Unhidden, the stars in `10*3/uL y 4,5 10*6` would pair up as emphasis and vanish.
test.each([
  "1~2 comprimidos cada 6~8 horas",
  "~5 mg, luego ~10 mg~",
  "1~~2 y 3~~4",
  "7,2 10*3/uL y 4,5 10*6/uL",
  "10**3 y 10**6",
  "5 mg*2 y 10 mg*3",
  "1_000 y 2_000",
  "1`2 y 3`4",
  "½*2 y 10³*3",
  "1*~2 y 3*~4",
  "[Dosis]: 500mg",
])("%s keeps every mark", (text) => {
  expect(shown(text)).toBe(`<div dir="auto"><p>${text}</p></div>`);
});

// After `> ` the unit decides: `200 mg/dL` is a measured value and keeps its sign, while `500
// mg/día` is a dose and becomes a quotation. In `> > 200 mg/dL` the first sign still quotes.
test.each([
  [">200 mg/dL", "<p>&gt;200 mg/dL</p>"],
  [">= 7 %", "<p>&gt;= 7 %</p>"],
  ["- >200 mg/dL: urgencias", "<ul><li>&gt;200 mg/dL: urgencias</li></ul>"],
  ["1. > 38 °C", "<ol><li>&gt; 38 °C</li></ol>"],
  ["> 2 comprimidos al día", "<blockquote><p>2 comprimidos al día</p></blockquote>"],
  ["> 500 mg/día", "<blockquote><p>500 mg/día</p></blockquote>"],
  ["> 140/90 mmHg", "<p>&gt; 140/90 mmHg</p>"],
  ["> **140**/90 mmHg", "<p>&gt; <strong>140</strong>/90 mmHg</p>"],
  ["> 200 mg/dL\n> 38 °C", "<p>&gt; 200 mg/dL\n&gt; 38 °C</p>"],
  ["> > 200 mg/dL", "<blockquote><p>&gt; 200 mg/dL</p></blockquote>"],
  ["> Dice:\n> 2 comprimidos\n> 3 días", "<blockquote><p>Dice:\n2 comprimidos\n3 días</p></blockquote>"],
  ["> **38 °C**: urgencias", "<p>&gt; <strong>38 °C</strong>: urgencias</p>"],
  ["- > **190** mg/dL", "<ul><li>&gt; <strong>190</strong> mg/dL</li></ul>"],
  ["> **2 comprimidos** al día", "<blockquote><p><strong>2 comprimidos</strong> al día</p></blockquote>"],
  ["> 1. Reposo", "<blockquote><ol><li>Reposo</li></ol></blockquote>"],
])("a limit is told from a quotation: %s", (text, html) => {
  expect(shown(text)).toBe(`<div dir="auto">${html}</div>`);
});

// `500 mg` stands on the comment's line and so belongs to the same HTML block, which is why no
// `<p>` surrounds it.
test("a comment and a link's definition are hidden, and nothing beside them", () => {
  expect(shown("<!-- nota --> 500 mg\n\n[1]: https://telau.example")).toMatch(
    /^<div dir="auto"> 500 mg\s*<\/div>$/,
  );
});

// Taking out a mark must not join two figures: `2 **500 mg**` gives `2; 500 mg`, since `2 500 mg`
// would read as one number.
test.each([
  [
    "## Hemograma\n> **Leucocitos** 7,2 10*3/uL y _plaquetas_ 2 10**5",
    "Hemograma\nLeucocitos 7,2 10*3/uL y plaquetas 2 10**5",
  ],
  [
    "* `LDL` > 190, 2 * 3 cm\n>200 en 1_000_000, lesión #2",
    "- LDL > 190, 2 * 3 cm\n>200 en 1_000_000, lesión #2",
  ],
  ["2 *500 mg, 2* 500 mg, 2 **500 mg**, 1 000", "2 *500 mg, 2* 500 mg, 2; 500 mg, 1 000"],
  ["> **38 °C**: urgencias\n> **2 al día**", "> 38 °C: urgencias\n2 al día"],
])("as plain words, %j keeps its figures", (text, words) => {
  expect(plainWords(text)).toBe(words);
});

// Only a break with figures on both sides becomes `<br/>`; the one between `martes` and `y` stays
// a plain line break.
test.each([
  ["Lunes: 1\n1/2 el martes\ny nada más", "<p>Lunes: 1<br/>1/2 el martes\ny nada más</p>"],
  ["> Máxima 120\n> 80 de mínima", "<blockquote><p>Máxima 120<br/>80 de mínima</p></blockquote>"],
  ["## Día 1\n2 comprimidos", "<h4>Día 1</h4><p>2 comprimidos</p>"],
  ["a | b\n-|-\n1 | 2\n3 | 4", "<td>2</td></tr><tr><td>3</td>"],
])("a line that ends in a figure doesn't run into the next one: %j", (text, html) => {
  expect(shown(text)).toContain(html);
});

// Figure marks are hidden in code and addresses too, so both have to put them back.
test("emphasis, code and addresses work around such figures", () => {
  const html = shown("**7,2 10*3/uL** *o 10*6* `2*3` [ver](https://telau.example/1*2)");
  expect(html).toContain("<strong>7,2 10*3/uL</strong> <em>o 10*6</em> <code>2*3</code>");
  expect(html).toContain('href="https://telau.example/1*2"');
});

test("markup in the text is shown, not obeyed; no word is lost", () => {
  const html = shown('Si es <img src=x onerror="alert(1)"> alto\n\n<script>alert(1)</script>\n\nuno<br>dos');
  expect(html).not.toMatch(/<img|<script/);
  expect(html).toContain("&lt;script&gt;alert(1)&lt;/script&gt;");
  expect(html).toContain("uno<br/>dos");
});

test("a picture from elsewhere is not fetched", () => {
  expect(shown("![gráfico](https://elsewhere.example/x.png)")).toMatch(/<a href="[^"]+" [^>]+>gráfico<\/a>/);
});

// `&lt;` is decoded once and escaped again by React; without the decoding it would come out as
// `&amp;lt;`.
test("tables, lists, emphasis and written-out characters", () => {
  expect(shown("| a | b |\n|---|--:|\n| 1 &lt; 2 | **x** |")).toContain(
    "<tbody><tr><td>1 &lt; 2</td><td><strong>x</strong></td></tr></tbody>",
  );
  expect(shown("3. tres\n4. cuatro")).toContain('<ol start="3"><li>tres</li><li>cuatro</li></ol>');
});

// The lexer moves on by the length of `raw`, so `WholeRows` must hand back the original one: the
// widened table is longer and would swallow part of `fin`.
test.each(["| a | b |\n|---|---|\n| 1 | 2 | **3** mg |\n\nfin", "a | b\n-|-\n1 | 2 | **3** mg\n\nfin"])(
  "a row with more cells than its header keeps them: %j",
  (text) => {
    expect(shown(text)).toContain(
      "<th>b</th><th></th></tr></thead><tbody><tr><td>1</td><td>2</td><td><strong>3</strong> mg</td></tr></tbody></table></div><p>fin</p>",
    );
  },
);

// `renderLink` is asked before the address is checked, or `#ref-7` would end as plain words.
test("a link with a meaning of its own is drawn by the screen", () => {
  const renderLink = (href: string) =>
    href.startsWith("#ref-") ? createElement("b", null, href) : undefined;
  const html = shown("[1](#ref-7) [2](https://telau.example)", renderLink);
  expect(html).toContain("<b>#ref-7</b>");
  expect(html).toContain('href="https://telau.example/"');
});
