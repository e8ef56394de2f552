import { expect, test } from "vitest";
import { fittingScale, fittingZoom } from "./fitting";

test.each([
  ["content that fits stays as it is", 700, 800, "normal", 1],
  ["content that is too tall shrinks", 1000, 950, "normal", 0.95],
  ["words of 13 px stay 12 px", 1000, 600, "normal", 12 / 13],
  ["never against the chosen text size", 1000, 800, "lg", 1],
])("%s", (_rule, content, visible, textSize, zoom) => {
  expect(fittingZoom(content, visible, textSize)).toBe(zoom);
});

test.each([
  [500, 1],
  [400, 0.8],
  [100, 0.6],
])("copy of 500 px in %i px is drawn at %f, in clean steps", (available, scale) => {
  const tried: number[] = [];
  const found = fittingScale(available, (next) => {
    tried.push(next);
    return 500 * next;
  });
  expect(found).toBe(scale);
  expect(tried).toEqual([1, 0.95, 0.9, 0.85, 0.8, 0.75, 0.7, 0.65, 0.6].filter((step) => step >= scale));
});
