import { expect, test } from "vitest";
import { dealCards, drawProblem, PairsGameSymbols, pairsScore } from "./games";

test("every problem is solved by exactly one of four choices, none of them negative", () => {
  const signs = new Set<string>();
  for (let round = 0; round < 3000; round++) {
    const { text, result, choices } = drawProblem();
    const [first, sign, second] = text.split(" ");
    const [one, other] = [Number(first), Number(second)];
    signs.add(sign!);
    expect(result).toBe(sign === "+" ? one + other : sign === "-" ? one - other : one * other);
    expect(result).toBeGreaterThan(0);
    expect(new Set(choices).size).toBe(4);
    expect(choices).toContain(result);
    expect(Math.min(...choices)).toBeGreaterThanOrEqual(0);
  }
  expect(signs).toEqual(new Set(["+", "-", "×"]));
});

test("each symbol is dealt twice", () => {
  expect(dealCards().sort()).toEqual([...PairsGameSymbols, ...PairsGameSymbols].sort());
});

test.each([
  [6, 20, 620],
  [10, 12.34, 577],
  [20, 300, 100],
])("%i moves in %d seconds bring %i points", (moves, seconds, score) => {
  expect(pairsScore(moves, seconds)).toBe(score);
});
