import { expect, test } from "vitest";
import { applyAutoFill, FIRST_INPUTS, genderOf, kidneyValuesOf } from "./inputs";

test.each([
  ["male", ["Masculino", "male", "M", "Hombre", "Varón"]],
  ["female", ["Femenino", "female", "F", "Mujer", "woman", "Otro"]],
])("%s is read from %j", (gender, words) => {
  expect(words.map(genderOf)).toEqual(words.map(() => gender));
});

test("the record fills both forms; what it lacks stays, but not smoking and no sources count", () => {
  const typed = {
    ...FIRST_INPUTS,
    cardio: { ...FIRST_INPUTS.cardio, systolic_bp: "151", is_smoker: true },
    sources: ["Analítica"],
  };
  expect(applyAutoFill(typed)).toEqual(typed);
  expect(applyAutoFill(typed, { systolic_bp: 0, gender: "", creatinine: "" })).toEqual(typed);
  expect(applyAutoFill(typed, { age: 71, gender: "Mujer", is_smoker: false, data_sources: [] })).toEqual({
    cardio: { ...typed.cardio, age: "71", gender: "female", is_smoker: false, fills: 1 },
    kidney: { creatinine: "0.9", age: "71", gender: "female", fills: 1 },
    sources: [],
  });
  expect(kidneyValuesOf(applyAutoFill(typed, { creatinine: "1,52" }).kidney).creatinine).toBe(1.52);
});
