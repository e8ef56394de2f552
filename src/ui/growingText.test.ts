import { expect, test } from "vitest";
import { closeBold } from "./growingText";

test.each([
  ["Es la **TS", "Es la **TS**"],
  ["Es la **TSH**", "Es la **TSH**"],
  ["Es la **", "Es la "],
  ["**Uno**\n- **Dos ", "**Uno**\n- **Dos**"],
])("bold words that are still arriving show no asterisks: %j", (words, closed) => {
  expect(closeBold(words)).toBe(closed);
});
