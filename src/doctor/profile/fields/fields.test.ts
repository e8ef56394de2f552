import { expect, test } from "vitest";
import { parseCareLanguages } from "./careLanguages";
import { CountryDialTable, countryNamed } from "./countryDialTable";

test.each([
  [" Español,, Inglés ", ["Español", "Inglés"]],
  [
    [{ code: "fr" }, { code: "ca", name: "Catalán" }, {}, null, "", "Ruso"],
    ["Francés", "Catalán", "Ruso"],
  ],
  [undefined, []],
])("the care languages of %j", (stored, names) => {
  expect(parseCareLanguages(stored)).toEqual(names);
});

test("the sign-up's countries are complete, each once, with the flag of its code", () => {
  const lengths = CountryDialTable.map(({ dialCode }) => dialCode.length);
  expect([2, 3, 4, 6].map((length) => lengths.filter((other) => other === length).length)).toEqual([
    6, 44, 143, 13,
  ]);
  expect(new Set(CountryDialTable.map(({ code }) => code)).size).toBe(206);
  expect(countryNamed("Reino Unido").flag).toBe("🇬🇧");
  expect(countryNamed("Atlántida").dialCode).toBe("+34");
});
