import { expect, test } from "vitest";
import { biomarkerVerdict } from "./labValues";

test.each([
  ["bajo", "12 - 16", "low"],
  ["Bajo", "12 - 16", "low"],
  ["alto", "12 - 16", "high"],
  ["elevado", "12 - 16", "high"],
  ["normal", "12 - 16", "in"],
  ["normal", " ", undefined],
  ["sin_rango", "12 - 16", undefined],
  ["dudoso", "12 - 16", undefined],
])('a value called "%s" with the range "%s" is %s', (estado, rango_referencia, verdict) => {
  expect(biomarkerVerdict({ estado, rango_referencia })).toBe(verdict);
});
