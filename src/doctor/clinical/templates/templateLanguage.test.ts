/*
 * Pins the template language at both ends: the exact nodes parsed from one dense body, then the
 * report and the number of blank fields for a series of small ones. Values are keyed by the ids
 * that parsing hands out, so a change in numbering breaks the rendering cases too.
 */
import { expect, test } from "vitest";
import { missingTemplateFields, parseTemplate, renderTemplate } from "./templateLanguage";

test("ids run in the order of the text, through the options of a choice", () => {
  // The choice takes id 2 before its options are read, so the field inside it gets 3. The [x]
  // within the hint stays plain text and uses up no id, which leaves 4 for the last field.
  expect(parseTemplate("[ a ]{|sí, [b]}(( c\n[x] ))[d]")).toEqual([
    { type: "field", id: "1", label: "a" },
    {
      type: "choice",
      id: "2",
      options: [
        { raw: "", label: "(nada)", parts: [] },
        {
          raw: "sí, [b]",
          label: "sí, [b]",
          parts: [
            { type: "text", text: "sí, " },
            { type: "field", id: "3", label: "b" },
          ],
        },
      ],
    },
    { type: "hint", text: "c\n[x]" },
    { type: "field", id: "4", label: "d" },
  ]);
  expect(parseTemplate()).toEqual([]);
});

// Each row holds a title, a body, values by id, the expected report and the count of missing
// fields. In the second row the choice is id 1 and its field id 2: "1" picks the second option,
// and the two spaces trim to nothing, giving ___ and one missing. In the first row that field
// belongs to an option not chosen, so it isn't counted.
test.each<[string, string, Record<string, string>, string, number]>([
  ["the first option by default", "{no|sí, [cuál]}", {}, "no", 0],
  ["a blank in the chosen option", "{no|sí, [cuál]}", { 1: "1", 2: "  " }, "sí, ___", 1],
  ["no such option", "{a|b} {c|d}", { 1: "7", 2: "x" }, "a c", 0],
  ["braces without a pipe", "{[dosis]}", { 1: " 5 mg " }, "{5 mg}", 0],
  ["braces around braces", "{a|{b|c}}", {}, "{a|b}", 0],
  ["a field that begins first", "[a {b|c}]", {}, "___", 1],
  ["a hint inside an option", "((fuera)){a ((dentro))|b}", {}, "a ((dentro))", 0],
  ["what never closes", "((a [b\nc]", {}, "((a [b\nc]", 0],
  ["the gap of an empty option", "Tos {|seca} , fiebre\ty  dolor", {}, "Tos, fiebre\ty dolor", 0],
  ["lines that hints leave empty", " a ((x))\n ((y))\n\n\n\nb\n", {}, "a\n\nb", 0],
])("%s", (_case, body, values, report, missing) => {
  const nodes = parseTemplate(body);
  expect(renderTemplate(nodes, values)).toBe(report);
  expect(missingTemplateFields(nodes, values)).toHaveLength(missing);
});
