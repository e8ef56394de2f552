/*
 * Feeds recogniser results, all marked final, to the functions that join speech into text. The
 * first table expects one text, whether pieces follow on or repeat the earlier ones; the second
 * expects what counts as new against the steps of an earlier hearing.
 */
import { expect, test } from "vitest";
import { heardSince, heardSteps, heardText } from "./heardText";

test.each([
  ["pieces that follow one another", ["Dolor de cabeza", " desde ayer", "  "], "Dolor de cabeza desde ayer"],
  ["a phone that repeats everything", ["dolor", "Dolor de", "dolor de cabeza"], "dolor de cabeza"],
  ["a word that only begins alike", ["no", "normal"], "no normal"],
  ["an accent after the same letters", ["esta", "estará mejor"], "esta estará mejor"],
])("%s", (_case, pieces, heard) => {
  expect(heardText(pieces.map((transcript) => ({ isFinal: true, 0: { transcript } })))).toBe(heard);
});

test.each([
  ["it goes on", ["dolor de"], "Dolor de cabeza", "cabeza"],
  ["it ends the sentence", ["tos seca"], "Tos seca. Sin fiebre", "Sin fiebre"],
  [
    "words become a figure",
    ["ciento treinta sobre ochenta"],
    "130/80 alergia a penicilina",
    "130/80 alergia a penicilina",
  ],
  ["a figure grows", ["toma 7"], "toma 7,5 mg", "toma 7,5 mg"],
  [
    "only the last phrase is reworded",
    ["refiere tos", "sin fiebre"],
    "refiere tos sin alergias",
    "sin alergias",
  ],
  [
    "a phone rewords what it repeats",
    ["tos", "tos sin", "tos sin fiebre"],
    "tos sin alergias",
    "tos sin alergias",
  ],
])("nothing said after a correction by hand is lost when %s", (_case, pieces, heard, added) => {
  // "refiere tos" and "sin fiebre" give two steps, and the first still stands, so only "sin
  // alergias" is new. The repeating phone leaves one step, "tos sin fiebre"; reworded, it no
  // longer stands, and everything is new.
  const earlier = heardSteps(pieces.map((transcript) => ({ isFinal: true, 0: { transcript } })));
  expect(heardSince(earlier, heard).added).toBe(added);
});
