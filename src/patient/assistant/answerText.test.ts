/*
 * Pins down what a patient sees of an answer, both finished and while its words still arrive.
 */
import { expect, test } from "vitest";
import { closeBold, shownAnswer } from "./answerText";

const marker = "*[Buscando en repositorios médicos oficiales...]*";

test("the search line gives way to the answer, and old reports stay hidden", () => {
  // This translator returns the key itself, so the last expectation can name the key instead of a
  // translated sentence.
  const shown = (words: string) => shownAnswer(words, (key) => key);
  expect(shown(`${marker}\n\n`)).toBe(`${marker}\n\n`);
  expect(shown(`Voy a mirarlo.\n\n${marker}\n\nEs la **TSH**.`)).toBe("Voy a mirarlo.\nEs la **TSH**.");
  expect(shown("## Prediagnóstico\nGripe")).toBe("legacy_report_hidden");
});

// An opened bold gets its closing marks, a bare opening is dropped, and a trailing space goes
// before closing.
test.each([
  ["Es la **TS", "Es la **TS**"],
  ["Es la **TSH**", "Es la **TSH**"],
  ["Es la **", "Es la "],
  ["**Uno**\n- **Dos ", "**Uno**\n- **Dos**"],
])("bold words that are still arriving show no asterisks: %j", (words, closed) => {
  expect(closeBold(words)).toBe(closed);
});
