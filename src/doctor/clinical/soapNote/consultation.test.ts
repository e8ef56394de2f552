import { expect, test } from "vitest";
import { newConsultation, patientContext } from "./consultation";

test("the backend is told only what is known, and the age as a number", () => {
  const consultation = newConsultation("general");
  expect(JSON.parse(JSON.stringify(patientContext(consultation)))).toEqual({ vital_signs: {} });
  const { patient, vitalSigns } = consultation;
  expect(
    patientContext({
      ...consultation,
      patient: { ...patient, age: "68" },
      vitalSigns: { ...vitalSigns, bp: "120/80" },
    }),
  ).toMatchObject({ patient_age: 68, vital_signs: { bp: "120/80" } });
});
