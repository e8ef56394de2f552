import { expect, test } from "vitest";
import { NoteTemplateCatalog } from "./catalog";
import { missingTemplateFields, parseTemplate, renderTemplate } from "./templateLanguage";

// Shortcut, fields, fields in options, choices, options, optional choices, hints, fields open at first.
const SHAPES = [
  ["cg", 8, 3, 5, 12, 0, 1, 8],
  ["itu", 3, 2, 8, 21, 1, 1, 3],
  ["hta", 5, 2, 7, 20, 0, 2, 5],
  ["dt", 7, 3, 11, 26, 1, 1, 7],
  ["ns", 6, 3, 6, 15, 1, 1, 6],
  ["fiebre", 5, 1, 7, 20, 1, 1, 5],
  ["vgi", 8, 4, 8, 21, 0, 2, 8],
  ["gea", 2, 2, 10, 24, 0, 0, 2],
  ["erge", 5, 1, 6, 15, 1, 1, 5],
  ["emb", 9, 1, 4, 10, 0, 0, 9],
  ["vag", 2, 0, 11, 26, 0, 0, 2],
  ["piel", 4, 3, 8, 26, 0, 0, 5],
  ["acne", 3, 2, 8, 23, 0, 0, 3],
  ["ans", 2, 4, 13, 36, 0, 0, 3],
  ["lumb", 3, 4, 10, 20, 0, 0, 3],
  ["tobi", 4, 1, 9, 24, 0, 0, 4],
  ["dm", 8, 3, 10, 21, 0, 0, 8],
  ["cef", 4, 3, 8, 24, 0, 0, 5],
  ["ira", 2, 3, 10, 24, 0, 0, 2],
  ["asma", 4, 4, 8, 22, 0, 0, 4],
];

test("every built-in template has its fields, choices and hints, and reads as a clean note", () => {
  const shapes = NoteTemplateCatalog.map(({ shortcut, body }) => {
    const nodes = parseTemplate(body);
    const count = (type: string, among: { type: string }[] = nodes) =>
      among.filter((node) => node.type === type).length;
    const choices = nodes.filter((node) => node.type === "choice");
    const options = choices.flatMap((choice) => choice.options);

    expect(body.split("\n").length, shortcut).toSatisfy((lines: number) => lines >= 9 && lines <= 14);
    expect(body.length, shortcut).toSatisfy((length: number) => length >= 680 && length <= 1230);

    const report = renderTemplate(nodes, {});
    expect(report, shortcut).toMatch(/^MOTIVO DE CONSULTA: .+\n\nPLAN: .+\.$/s);
    expect(report, shortcut).not.toMatch(/[{}[\]|]|\(\(|[.,]{2}/);
    return [
      shortcut,
      count("field"),
      count(
        "field",
        options.flatMap(({ parts }) => parts),
      ),
      choices.length,
      options.length,
      choices.filter((choice) => !choice.options[0]!.raw).length,
      count("hint"),
      missingTemplateFields(nodes, {}).length,
    ];
  });
  expect(shapes).toEqual(SHAPES);
});
