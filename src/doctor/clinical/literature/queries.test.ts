/*
 * Pins down how a query is made from a profile's conditions and from a document.
 */
import { expect, test } from "vitest";
import { firstConditionOf, queryFromDocument } from "./queries";

// Only the part before the first comma counts, trimmed, so "None, thanks" is no condition.
test.each([
  [" Asma , diabetes", "Asma"],
  ["NINGUNA", ""],
  ["None, thanks", ""],
  [undefined, ""],
])("the conditions %j begin with %j", (chronic_conditions, first) => {
  expect(firstConditionOf({ chronic_conditions })).toBe(first);
});

// Three diagnoses win over two findings, and those over the summary, whose "2.5" must not end the
// sentence.
test.each([
  [{ diagnosticos: ["a", { nombre: "b" }, { texto: "c" }, "d"], hallazgos: ["x"] }, "a b c"],
  [{ diagnosticos: [], hallazgos: ["x", { descripcion: "y" }, "z"], summary: "Otro." }, "x y"],
  [{ summary: "Anemia **leve**. Sin más." }, "Anemia leve"],
  [{ summary: "Creatinina **2.5**, leucocitos 12 10*3/uL. Otro." }, "Creatinina 2.5, leucocitos 12 10*3/uL"],
  [{}, ""],
])("the document %j is searched as %j", (document, query) => {
  expect(queryFromDocument(document)).toBe(query);
});
