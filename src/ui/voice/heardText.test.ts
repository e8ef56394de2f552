import { expect, test } from "vitest";
import { heardText } from "./heardText";

test.each([
  ["pieces that follow one another", ["Dolor de cabeza", " desde ayer", "  "], "Dolor de cabeza desde ayer"],
  ["a phone that repeats everything", ["dolor", "Dolor de", "dolor de cabeza"], "dolor de cabeza"],
  ["a word that only begins alike", ["no", "normal"], "no normal"],
  ["an accent after the same letters", ["esta", "estará mejor"], "esta estará mejor"],
])("%s", (_case, pieces, heard) => {
  expect(heardText(pieces.map((transcript) => ({ isFinal: true, 0: { transcript } })))).toBe(heard);
});
