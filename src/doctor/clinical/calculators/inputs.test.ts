import { expect, test } from "vitest";
import { applyAutoFill, EXAMPLE, genderOf, kidneyValuesOf, NOTHING_KNOWN } from "./inputs";

test.each([
  ["male", ["Masculino", "male", "M", "Hombre", "Varón"]],
  ["female", ["Femenino", "female", "F", "Mujer", "woman"]],
  [undefined, ["Otro", "No especificado", ""]],
])("%s is read from %j", (gender, words) => {
  expect(words.map(genderOf)).toEqual(words.map(() => gender));
});

test("the record fills both forms; what it lacks stays, but not smoking and no sources count", () => {
  const typed = {
    ...EXAMPLE,
    cardio: { ...EXAMPLE.cardio, systolic_bp: "151", is_smoker: true },
    sources: ["Analítica"],
  };
  const filled = (known?: Parameters<typeof applyAutoFill>[0]) => applyAutoFill(known, typed, typed);
  expect(filled()).toEqual(typed);
  expect(filled({ systolic_bp: 0, gender: "", creatinine: "" })).toEqual(typed);
  expect(filled({ age: 71, gender: "Mujer", is_smoker: false, data_sources: [] })).toEqual({
    cardio: { ...typed.cardio, age: "71", gender: "female", is_smoker: false, fills: 1 },
    kidney: { creatinine: "0.9", age: "71", gender: "female", fills: 1 },
    sources: [],
  });
  expect(kidneyValuesOf(filled({ creatinine: "1,52" }).kidney).creatinine).toBe(1.52);
});

test("what was typed while the record was being read stays", () => {
  const { kidney } = NOTHING_KNOWN;
  const now = { ...NOTHING_KNOWN, kidney: { ...kidney, creatinine: "3.2" } };
  expect(applyAutoFill({ age: 82, creatinine: 1.52 }, NOTHING_KNOWN, now).kidney).toEqual({
    creatinine: "3.2",
    age: "82",
    gender: "",
    fills: 1,
  });
});
