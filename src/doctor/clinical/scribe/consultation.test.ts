import { describe, expect, test } from "vitest";
import { newConsultation, patientContext, withChange, withPatient } from "./consultation";

const ana = { user_id: 7, full_name: "Ana Ruiz", gender: "Femenino", date_of_birth: "1950-01-01" };
const luis = { user_id: "8", full_name: "Luis Gil" };

describe("another patient is chosen", () => {
  test("an empty page becomes theirs, with nothing left of the one before", () => {
    const { patient, writtenFor } = withPatient(newConsultation(ana), luis);
    expect(patient).toEqual({ patientId: "8", name: "Luis Gil", age: "", gender: "" });
    expect(writtenFor).toBeUndefined();
  });

  test("a note that was begun remembers whom it is about, until they are back", () => {
    const begun = { ...newConsultation(ana), notes: "Cefalea" };
    const away = withPatient(withPatient(begun, luis), { user_id: 9 });
    expect([away.patient.name, away.notes, away.writtenFor?.name]).toEqual(["", "Cefalea", "Ana Ruiz"]);
    expect(withPatient(away, ana)).toEqual({ ...begun, writtenFor: undefined });
    expect(withChange(away, { notes: "" }).writtenFor).toBeUndefined();
  });

  test("what was typed about the same patient stays when the list is read again", () => {
    const consultation = newConsultation(ana);
    const corrected = { ...consultation, patient: { ...consultation.patient, name: "Ana Ruiz Gil" } };
    expect(withPatient(corrected, { ...ana, user_id: "7" })).toBe(corrected);
  });
});

test("the backend is told only what is known, and the age as a number", () => {
  const consultation = newConsultation();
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
