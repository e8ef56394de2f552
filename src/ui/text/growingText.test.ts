/*
 * Runs closeBold over finished and half-written answers: an open mark is closed or dropped, while
 * complete marks, figures and list asterisks stay as they are.
 */
import { expect, test } from "vitest";
import { closeBold } from "./growingText";

test.each([
  ["Es la **TS", "Es la **TS**"],
  ["Es la **TSH**", "Es la **TSH**"],
  ["Es la **", "Es la "],
  ["Es la **TSH*", "Es la **TSH**"],
  ["**Uno**\n- **Dos ", "**Uno**\n- **Dos**"],
  ["*[Buscando...]*", "*[Buscando...]*"],
  ["Hay 7 10**3/uL", "Hay 7 10**3/uL"],
  ["* Un *", "* Un "],
])("bold words that are still arriving show no asterisks: %j", (words, closed) => {
  expect(closeBold(words)).toBe(closed);
});
