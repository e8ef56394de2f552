import { expect, test } from "vitest";
import { typedNumber } from "./text";

const MONEY = { decimals: 2 };
const COUNTED = { decimals: 0 };

test.each<[string, Parameters<typeof typedNumber>[1], string | undefined]>([
  ["72,5", {}, "72.5"],
  ["٧٢٫٥", {}, "72.5"],
  ["٧٢،٥", {}, "72.5"],
  [" 0.250 ", {}, "0.250"],
  // On its way to "72,5".
  ["72,", {}, "72"],
  [",5", {}, "0.5"],
  ["1.250", MONEY, undefined],
  ["1250,50", MONEY, "1250.50"],
  ["1.250,50", MONEY, undefined],
  ["150.000", COUNTED, undefined],
  ["007", COUNTED, "007"],
  ["-3,70380", { signed: true }, "-3.70380"],
  ["−3.7", { signed: true }, "-3.7"],
  ["-3", {}, undefined],
  ["72'5", {}, undefined],
  ["1e3", {}, undefined],
  ["1 250", {}, undefined],
  [",", {}, undefined],
  ["", {}, undefined],
])("%j typed where %j holds is %s", (text, form, number) => {
  expect(typedNumber(text, form)).toBe(number);
});
