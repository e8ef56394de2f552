import { expect, test } from "vitest";
import { paragraphsOf, sourceLabels } from "./synthesis";

test("only references that exist are cited", () => {
  const summary = "Uno [2][9].\nSigue\n\n \n\n\nDos [0]";
  expect(paragraphsOf({ summary, references: [{}, {}, {}] })).toEqual([
    ["Uno ", 2, "[9]", ".\nSigue"],
    ["Dos ", "[0]"],
  ]);
});

test("only sources that gave something are named", () => {
  const sources = {
    europe_pmc: { status: "ok", count: 2 },
    pubmed: { status: "ok", count: 0 },
    openfda: { status: "error", count: 1 },
  };
  expect(sourceLabels({ sources })).toEqual(["EUROPE PMC · 2"]);
});
