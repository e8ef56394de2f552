import { describe, expect, test } from "vitest";
import { translateWith } from "@/i18n/lookup";
import type { SoapNoteResult } from "./api";
import { patientSheetBody, soapNoteBody } from "./printouts";
import { resultText } from "./resultText";

const texts = { t: (key: string) => key, locale: "es-ES" };
const written = `<img src=x onerror="alert('a')"> & 5 < 6`;
const shown = "&lt;img src=x onerror=&quot;alert(&#039;a&#039;)&quot;&gt; &amp; 5 &lt; 6";

describe("what was written by others is printed as characters", () => {
  const result: SoapNoteResult = {
    soap_note: { subjective: written, objective: written, assessment: written, plan: written },
    suggested_icd10: [{ code: written, description: written }],
    patient_clear_sheet: {
      simple_diagnosis: written,
      medication_schedule: [{ medication: written, dose: written, timing: written, purpose: written }],
      red_flags: [written],
      lifestyle_recommendations: [written],
      next_followup: written,
    },
  };

  test.each([
    ["the note", soapNoteBody(result, { name: written, age: "", specialty: "" }, texts), 7],
    ["the patient's sheet", patientSheetBody(result, "", texts), 8],
  ])("%s", (_document, body, times) => {
    expect(body).not.toContain("<img");
    expect(body.split(shown)).toHaveLength(times + 1);
  });
});

test("the note leaves out a patient and codes that it doesn't have", () => {
  const nobody = { name: "", age: "50", specialty: "" };
  const body = soapNoteBody({ soap_note: { plan: "Reposo" }, suggested_icd10: [] }, nobody, texts);
  expect(body).toContain("Reposo");
  expect(body).not.toMatch(/scribe_print_(patient|age|icd10)|undefined|null/);
});

test("the patient's sheet leaves out what it has nothing to say about", () => {
  const sheet = { simple_diagnosis: "Es una migraña.", medication_schedule: [], red_flags: [] };
  const result = { soap_note: {}, patient_clear_sheet: sheet };
  const body = patientSheetBody(result, "", texts);
  expect(body.match(/<h3.*?<\/h3>/g)).toEqual([expect.stringContaining("scribe_print_whats_wrong")]);
  expect(body).not.toContain("<table");
  const copied = translateWith([{ scribe_copy_sheet: "{diagnosis}\nMedicamentos: {meds}" }]);
  expect(resultText(result, "patient_sheet", copied)).toBe("Es una migraña.");
});

test("a code without a description and a medicine without a timing stand alone", () => {
  const result = {
    soap_note: {},
    suggested_icd10: [{ code: "R51" }, { code: "G43.9", description: "Migraña" }],
    patient_clear_sheet: { medication_schedule: [{ medication: "Ibuprofeno" }] },
  };
  expect(soapNoteBody(result, { name: "", age: "", specialty: "" }, texts)).toContain("R51, G43.9 (Migraña)");
  expect(patientSheetBody(result, "", texts)).not.toContain("undefined");
  expect(resultText(result, "patient_sheet", translateWith([{ scribe_copy_sheet: "{meds}" }]))).toBe(
    "Ibuprofeno",
  );
});
