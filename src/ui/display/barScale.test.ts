import { expect, test } from "vitest";
import { marksFor, sharesOf, spanOf } from "./barScale";

test.each([
  [[], undefined, [4, 3, 2, 1, 0]],
  [[0.9, 1.1], undefined, [1.2, 0.9, 0.6, 0.3, 0]],
  [[30], 100, [100, 75, 50, 25, 0]],
  [[-2.5, 4], undefined, [4, 2, 0, -2, -4]],
  [[-3], undefined, [0, -0.8, -1.6, -2.4, -3.2]],
])("the scale for %j up to %s has the marks %j", (values, top, marks) => {
  expect(marksFor(values, top)).toEqual(marks);
});

test("a bar grows from zero, a negative one downwards, and a small one stays small", () => {
  expect([50, -50, 1].map((value) => spanOf(value, [150, 0, -50]))).toEqual([
    { from: 25, length: 25 },
    { from: 0, length: 25 },
    { from: 25, length: 0.5 },
  ]);
});

test.each([
  [
    [0.8, 3.2],
    [0.25, 1],
  ],
  [
    [-2, 1],
    [-1, 0.5],
  ],
  [
    [undefined, 7],
    [undefined, 1],
  ],
  [
    [0, 0],
    [0, 0],
  ],
])("on a scale of their own %j stand as %j", (values, shares) => {
  expect(sharesOf(values)).toEqual(shares);
});
