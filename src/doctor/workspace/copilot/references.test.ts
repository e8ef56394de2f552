import { expect, test } from "vitest";
import { linkCitations, splitRefsTrailer } from "./references";

const references = { 2: { kind: "doc" }, 4: { kind: "meds" }, 5: null, D2: { kind: "doc" } };
const link = (place: number, id: string) => `[\\[${place}\\]](#telau-ref-${id})`;

test("nothing of the trailer shows, however little of it has arrived", () => {
  const answer = 'TSH < 4 [2]\n<!--telau-refs:{"2":{"kind":"doc","name":"a-->b"}}-->';
  const words = "TSH < 4 [2]\n";
  for (let length = words.length; length <= answer.length; length++) {
    expect(splitRefsTrailer(answer.slice(0, length)).text).toBe(words);
  }
  expect(splitRefsTrailer(answer).references).toEqual({ 2: { kind: "doc", name: "a-->b" } });
  for (const unreadable of ["{2:", "null", "7", ""]) {
    expect(splitRefsTrailer(`Sí<!--telau-refs:${unreadable}-->`)).toEqual({ text: "Sí", references: {} });
  }
});

test("citations are counted by first mention; a group with an unknown number stays as written", () => {
  const { text, cited } = linkCitations("A [4], B [2; 4], C [9], D [4, 9], E [D2], F [5], G [4]", references);
  expect(text).toBe(
    `A ${link(1, "4")}, B ${link(2, "2")}${link(1, "4")}, C [9], D [4, 9], E [D2], F [5], G ${link(1, "4")}`,
  );
  expect(cited).toEqual(["4", "2"]);
});

test("without numbers only documents are linked, and nothing is cut", () => {
  const text = "Mire [D2] y [D7].\n\n**Fuentes:**\n- [D2]";
  expect(linkCitations(text, { D2: { kind: "doc" } })).toEqual({
    text: text.replaceAll("[D2]", "[\\[D2\\]](#telau-ref-D2)"),
    cited: [],
    numbered: false,
  });
  expect(linkCitations("Nada [1].", {})).toEqual({ text: "Nada [1].", cited: [], numbered: false });
});

test.each([
  ["Sí.\n\n**Fuentes:**\n1. Analítica [2]", "Sí.\n"],
  ["Sí.\n### sources\n- a\n\nb", "Sí.\n"],
  ["Sí.\n المصادر :\na", "Sí.\n"],
  ["Sí.\n**Références** :\n1", "Sí.\n"],
  ["Sí.\nFuentes: analitica.pdf\nNo.", "Sí.\nFuentes: analitica.pdf\nNo."],
  ["Fuentes\nNo.", "Fuentes\nNo."],
  [`Sí.\nFuentes${" ".repeat(50_000)}x`, `Sí.\nFuentes${" ".repeat(50_000)}x`],
])("the model's own list of sources gives way: %#", (text, shown) => {
  expect(linkCitations(text, references).text).toBe(shown);
});
