/*
 * Pins down how diagnoses become glossary terms and how the words of a document lead to a
 * specialty.
 */
import { expect, test } from "vitest";
import { termsOf } from "./glossary";
import { relatedSpecialty } from "./referral";

test("a diagnosis is looked up by its name alone, once, and twelve at most", () => {
  const names = Array.from({ length: 12 }, (_, place) => `Término ${place}`);
  const terms = (...diagnosticos: string[]) => termsOf({ diagnosticos }).diagnoses;
  // Both entries for "Gota" are cut at their remark and merge into one; "VI" falls below the
  // minimum of three characters.
  expect(terms("Gota (crónica)", "Gota: en tratamiento", "VI", "Asma — leve", "EPOC")).toEqual([
    "Gota",
    "Asma",
    "EPOC",
  ]);
  // Thirteen names go in, so the last one is cut off.
  expect(terms("Primero", ...names)).toEqual(["Primero", ...names.slice(0, 11)]);
});

// The second row fits two specialties and the earlier keyword row wins; "Electrocardiograma"
// matches through the "cardio" inside it.
test.each([
  [{ smart_referral: { specialty: "Dermatología" }, summary: "fractura" }, "Dermatología"],
  [{ summary: "Fractura y glucosa alta" }, "Traumatología"],
  [{ hallazgos: [{ texto: "Electrocardiograma normal" }] }, "Cardiología"],
  [{ diagnosticos: ["Insuficiencia renal"] }, "Nefrología"],
  [{ summary: "Torax sin cambios" }, "Medicina General"],
])("%j belongs to %s", (analysis, specialty) => {
  expect(relatedSpecialty(analysis)).toBe(specialty);
});
