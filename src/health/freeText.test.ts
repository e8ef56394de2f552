import { expect, test } from "vitest";
import { splitItems } from "./freeText";

test.each([
  ["Digoxina 0,25 mg, Bisoprolol 2,5 mg,Sintrom", ["Digoxina 0,25 mg", "Bisoprolol 2,5 mg", "Sintrom"]],
  ["Digoxina ٠,٢٥ mg, Sintrom 4,AAS", ["Digoxina ٠,٢٥ mg", "Sintrom 4", "AAS"]],
  [
    "Frutos secos (nueces, almendras (crudas, tostadas)), Látex [guantes, sondas]",
    ["Frutos secos (nueces, almendras (crudas, tostadas))", "Látex [guantes, sondas]"],
  ],
  ["Polen (grave, Yodo (leve, local), Látex", ["Polen (grave", "Yodo (leve, local)", "Látex"]],
  ["Enalapril 5\r\nSintrom 4 mg\n\n, ", ["Enalapril 5", "Sintrom 4 mg"]],
  ["Polen (grave\nYodo) , Látex", ["Polen (grave", "Yodo)", "Látex"]],
])("the items of %j", (text, items) => {
  expect(splitItems(text, { at: "commas" })).toEqual(items);
  expect(splitItems(text)).toEqual(items);
});

test("a semicolon parts items too, though not within brackets", () => {
  expect(splitItems("Sintrom (lunes 1; martes 1/2); Enalapril")).toEqual([
    "Sintrom (lunes 1; martes 1/2)",
    "Enalapril",
  ]);
});
