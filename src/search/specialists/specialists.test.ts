import { expect, test } from "vitest";
import {
  isClinicOrHospital,
  mapsSearchText,
  pinOf,
  shownResults,
  targetAfter,
  WHOLE_COUNTRY,
} from "./results";
import { localizeSpecialty, normalizeSpecialtyText, specialtyChipLabel } from "./specialties";
import { SPECIALTY_ALIASES, SPECIALTY_NAMES } from "./vocabulary";

test.each([
  ["ORL", "en", "ENT"],
  ["Cardióloga", "fr", "Cardiologie"],
  [" Cirugía  Plástica ", "en", "Plastic Surgery"],
  ["pediatra", "es", "pediatra"],
  ["Pediatría", "de", "Paediatrics"],
  ["Dermatology", "fr", "Dermatology"],
  ["constructor", "en", "constructor"],
  ["", "ar", ""],
])("the specialty %j reads in %s: %j", (text, language, shown) => {
  expect(localizeSpecialty(text, language)).toBe(shown);
});

test("chips shorten the combined specialties", () => {
  const labels = ["es", "de"].map((language) => specialtyChipLabel("Ortopedia y Traumatología", language));
  expect([...labels, specialtyChipLabel("Urología", "fr")]).toEqual([
    "Traumatología",
    "Traumatology",
    "Urologie",
  ]);
});

test("every alias is written as it is looked up, and names a known specialty", () => {
  for (const [name, aliases] of Object.entries(SPECIALTY_ALIASES)) {
    expect(SPECIALTY_NAMES).toHaveProperty([name]);
    expect(aliases.map(normalizeSpecialtyText)).toEqual(aliases);
  }
});

test.each([
  [{ is_our_doctor: true, business_name: "Centro Médico Sol" }, false],
  [{ is_clinic: false, business_name: "Clínica Sol" }, false],
  [{ place_type: "doctor", is_clinic: true }, false],
  [{ place_type: "hospital" }, true],
  [{ business_name: "POLICLÍNICA Sol" }, true],
  [{ google_category: "Casa de salud" }, true],
  [{ business_name: "Nueva EPS" }, true],
  [{ business_name: "Dr. Epstein, clìnica" }, false],
])("%j is a clinic: %s", (record, expected) => {
  expect(isClinicOrHospital(record)).toBe(expected);
});

test("tabs and the name filter keep the answer's order, and clinics are under all only", () => {
  const results = [
    { last_name: "Solís" },
    { is_our_doctor: true, first_name: "Sol" },
    { business_name: "Clínica Sol" },
  ];
  expect(shownResults(results, "all", " SOL ")).toEqual(results);
  expect(shownResults(results, "all", "solis")).toEqual([]);
  expect(shownResults(results, "internal", "")).toEqual([results[1]]);
  expect(shownResults(results, "external_doctors", "")).toEqual([results[0]]);
});

test("the map looks closer for smaller places, and at the first result without a centre", () => {
  const found = { results: [{ latitude: "41.5", longitude: "2.1" }], googleMode: false };
  const centred = { ...found, center_latitude: 40, center_longitude: -3 };
  const places = [{}, { province: "Soria" }, { city: "Soria" }, { postal_code: "42001" }];
  expect(
    places.map((place) => targetAfter(WHOLE_COUNTRY, centred, { specialties: [], ...place }).zoom),
  ).toEqual([6, 9, 12, 14]);
  expect(targetAfter(WHOLE_COUNTRY, found, { specialties: [], city: "Vic" })).toEqual({
    center: [41.5, 2.1],
    zoom: 6,
  });
  expect(pinOf({ latitude: "0", longitude: 2 })).toBeUndefined();
});

test("the search is put in words for Google Maps", () => {
  expect(mapsSearchText("Urología", "Soria", [1, 2])).toBe("Urología en Soria");
  expect(mapsSearchText(undefined, "", [40.41678, -3.7])).toBe(
    "médico especialista cerca de 40.4168,-3.7000",
  );
  expect(mapsSearchText(undefined, "", undefined)).toBe("médico especialista en España");
});
