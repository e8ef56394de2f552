import { expect, test } from "vitest";
import { documentTitle, reportExcerpt, saysMoreThanExcerpt, sortDocuments } from "./reports";

const long = "x".repeat(170);

test.each([
  ["**Todo**\n  bien", "Todo bien", false],
  ["Lunes: 1\n- 1/2 el martes", "Lunes: 1; - 1/2 el martes", false],
  ["# Uno\n\nDos", "Uno", true],
  [`${long} 123456789`, `${long} 123456789`, false],
  [`${long} 123456789 más`, `${long}…`, true],
])("the excerpt of %j", (summary, excerpt, more) => {
  expect([reportExcerpt(summary), saysMoreThanExcerpt(summary)]).toEqual([excerpt, more]);
});

test("only a named lab value makes an analysis, and the document's own date orders it", () => {
  const lab = (parametro: string) => JSON.stringify({ biomarcadores: [{ parametro }] });
  const { reports, analyses } = sortDocuments([
    {
      id: 1,
      filename: "viejo.v2.pdf",
      fecha_documento: "2020-01-01",
      created_at: "2026-01-01",
      analysis_result: lab(" "),
    },
    { id: 2, filename: "x.pdf", titulo: " Nuevo ", created_at: "2025-01-01" },
    { id: 3, filename: "sangre.jpeg", analysis_result: lab("TSH") },
  ]);
  expect([reports.map(documentTitle), analyses.map(documentTitle)]).toEqual([
    ["Nuevo", "viejo.v2"],
    ["sangre"],
  ]);
});
