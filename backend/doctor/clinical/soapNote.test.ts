import { expect, test } from "vitest";
import { prescriptionOf, soapNoteOf } from "./soapNote";

test.each([
  ["furosemida 40 mg por la mañana. LDL 130 mg/dL en un mes", [["Furosemida", "40 mg", "Por la mañana"]]],
  ["se sube la atorvastatina a 40 mg, hasta 80 mg", [["Atorvastatina", "40 mg", "Según la receta"]]],
  ["se suspende ibuprofeno 600 mg, control en 3 meses", []],
  ["no tomar ibuprofeno 600 mg. Dejar de tomar metamizol", []],
])("the patient's sheet says of %j which medicines to take", (plan, medicines) => {
  const { patient_clear_sheet } = soapNoteOf({ consultation_text: `Edemas. Plan: ${plan}.` });
  expect(
    patient_clear_sheet.medication_schedule.map(({ medication, dose, timing }) => [medication, dose, timing]),
  ).toEqual(medicines);
});

test("a prescription holds the medicines, without tests and check-ups", () => {
  const { plan } = soapNoteOf({
    consultation_text: "Plan: se pauta furosemida 40 mg, analítica en un mes, control en 3 meses.",
  }).soap_note;
  expect(plan).toBe("- Se pauta furosemida 40 mg.\n- Analítica en un mes.\n- Control en 3 meses.");
  expect(prescriptionOf(plan)).toEqual(["- Se pauta furosemida 40 mg."]);
});
