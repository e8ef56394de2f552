import { expect, test } from "vitest";
import { capFirst } from "./capFirst";
import { languageDisplayName, translateSpecialty } from "./catalogTranslations";
import { translateWith } from "./lookup";

test.each([
  // as stored, in Spanish, in English, in French
  [" cardiología ", "Cardiología", "Cardiology", "Cardiologie"],
  ["Cardiology", "Cardiología", "Cardiology", "Cardiologie"],
  ["cardiology", "cardiology", "cardiology", "Cardiologie"],
  ["Digestivo", "Aparato Digestivo", "Gastroenterology", "Gastroenterology"],
  ["Atención Primaria", "Medicina Familiar y Comunitaria", "Family and Community Medicine", "Famille"],
  ["medicina general", "Medicina General", "General Medicine", "General Medicine"],
  [" Podología ", "Podología", "Podología", "Podología"],
  ["constructor", "constructor", "constructor", "constructor"],
  ["  ", "", "", ""],
  ["", "", "", ""],
])("the specialty %j is told in the interface language", (stored, spanish, english, french) => {
  const t = translateWith([
    {
      catalog_specialty_cardiology: "Cardiologie",
      catalog_specialty_family_and_community_medicine: "Famille",
      catalog_specialty_gastroenterology: "",
    },
  ]);
  expect(translateSpecialty(stored, "es", t)).toBe(spanish);
  expect(translateSpecialty(stored, "en", t)).toBe(english);
  expect(translateSpecialty(stored, "fr", t)).toBe(french);
  expect(translateSpecialty(stored, "fr")).toBe(english);
});

test.each([
  ["fr", "es", "Francés"],
  ["FR", "es", "francés"],
  ["de", "en", "as told"],
  ["de", "fr", "allemand"],
  ["", "fr", "as told"],
  ["not a code", "fr", "as told"],
  ["de", "not a language", "as told"],
])("the language %j is named for readers of %j", (code, language, name) => {
  expect(languageDisplayName(code, "as told", language)).toBe(name);
});

test("a text gets a capital first letter and keeps the rest", () => {
  expect(["marzo de 2025", "ßa", "", "𝒶b", undefined].map(capFirst)).toEqual([
    "Marzo de 2025",
    "SSa",
    "",
    "𝒶b",
    undefined,
  ]);
});
