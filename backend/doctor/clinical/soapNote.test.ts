import { expect, test } from "vitest";
import { prescriptionOf, soapNoteOf } from "./soapNote";

const planned = (plan: string, template_id?: string) =>
  soapNoteOf({ consultation_text: `Edemas. Plan:\n${plan}`, template_id });

test.each([
  ["Insulina glargina 10 unidades por la noche", ["insulina glargina 10 unidades por la noche"]],
  ["Bisoprolol 1,5 mg, Adiro 100, control en 3 meses", ["bisoprolol 1,5 mg", "adiro 100"]],
  ["Analítica en un mes. Sintrom según pauta", ["sintrom según pauta"]],
  ["Enalapril 10 mg. Niega alergias. Ibuprofeno si fiebre", ["enalapril 10 mg", "ibuprofeno si fiebre"]],
  ["Niega alergias ibuprofeno si fiebre", ["niega alergias ibuprofeno si fiebre"]],
  ["Control en 3 días con sintrom 4 mg", ["control en 3 días con sintrom 4 mg"]],
  ["Se retira enalapril 10 mg, control en 3 meses", []],
  ["No tomar ibuprofeno\nSe suspende metamizol 575 mg cada 8 horas", []],
  ["No suspender enalapril 10 mg", ["no suspender enalapril 10 mg"]],
  ["Suspender ibuprofeno, paracetamol 1 g si dolor", ["suspender ibuprofeno, paracetamol 1 g si dolor"]],
  ["Suspender enalapril, furosemida y digoxina", ["suspender enalapril, furosemida y digoxina"]],
  [
    "Suspender:\n1. enalapril\n2. digoxina\n\n- losartán 50 mg",
    ["suspender: enalapril, digoxina", "losartán 50 mg"],
  ],
  ["Evitar:\n\n- ibuprofeno\n- café.\nParacetamol 1 g", ["evitar: ibuprofeno, café", "paracetamol 1 g"]],
  ["Suspender\n- ibuprofeno\n- naproxeno", ["suspender ibuprofeno, naproxeno"]],
  ["Evitar:\ncafé\nTratamiento:\nEnalapril 10 mg", ["evitar: café", "enalapril 10 mg"]],
  ["Interrumpir ibuprofeno, naproxeno", ["interrumpir ibuprofeno, naproxeno"]],
  ["Control en 3 meses no se pauta amoxicilina", ["no se pauta amoxicilina"]],
  ["Dieta sin sal y sintrom según pauta", ["dieta sin sal y sintrom según pauta"]],
  ["Dieta sin sal, evitar alcohol, sintrom", ["dieta sin sal, evitar alcohol, sintrom"]],
  ["Stop ibuprofen. Start paracetamol 1 g at night", ["start paracetamol 1 g at night"]],
])("sheet and prescription say of %j what to take, in the doctor's words", (plan, medicines) => {
  const { soap_note, patient_clear_sheet } = planned(plan);
  const listed = patient_clear_sheet.medication_schedule.map(({ medication, dose, timing }) =>
    [medication, dose, timing].filter(Boolean).join(" ").toLowerCase(),
  );
  expect(listed).toEqual(medicines);
  expect(
    prescriptionOf(soap_note.plan).map((line) => line.slice(2).replace(/\.$/, "").toLowerCase()),
  ).toEqual(medicines);
});

test("what the patient does not have stays denied, and takes no medicine out of the plan", () => {
  const consultation_text = "Tos. No refiere fiebre. Exploración:\nTA 150/90\nIniciar enalapril 10 mg";
  expect(soapNoteOf({ consultation_text }).soap_note).toMatchObject({
    subjective: "Tos. No refiere fiebre.",
    plan: "- Iniciar enalapril 10 mg.",
  });
});

test("the patient's sheet puts a medicine in columns, and keeps the rest of the plan as advice", () => {
  const { soap_note, patient_clear_sheet } = planned(
    "se sube la atorvastatina a 40 mg por la noche, dieta sin sal. Suspender ibuprofeno.",
    "cardiology",
  );
  expect(patient_clear_sheet).toMatchObject({
    medication_schedule: [
      {
        medication: "Se sube la atorvastatina",
        dose: "a 40 mg",
        timing: "Por la noche",
        purpose: "Baja el colesterol",
      },
    ],
    lifestyle_recommendations: ["Dieta sin sal", "Suspender ibuprofeno"],
  });
  // What the template reminds the doctor of is nothing for a pharmacy.
  expect(soap_note.plan).toContain("Calcular el riesgo cardiovascular");
  expect(prescriptionOf(soap_note.plan)).toEqual([
    "- Se sube la atorvastatina a 40 mg por la noche.",
    "- Dieta sin sal.",
  ]);
});
