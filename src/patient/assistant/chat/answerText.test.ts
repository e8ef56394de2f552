import { expect, test } from "vitest";
import { shownAnswer } from "./answerText";

const marker = "*[Buscando en repositorios médicos oficiales...]*";

test("the search line gives way to the answer, and old reports stay hidden", () => {
  const shown = (words: string) => shownAnswer(words, (key) => key);
  expect(shown(`${marker}\n\n`)).toBe(`${marker}\n\n`);
  expect(shown(`Voy a mirarlo.\n\n${marker}\n\nEs la **TSH**.`)).toBe("Voy a mirarlo.\nEs la **TSH**.");
  expect(shown("## Prediagnóstico\nGripe")).toBe("legacy_report_hidden");
});
