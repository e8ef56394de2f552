import { type DemoMedication, demoPatientOf } from "./patients";
import { DEMO_IDS } from "./people";

const medications: Record<string, DemoMedication[]> = {
  [DEMO_IDS.patient]: [
    ["Levotiroxina", "50 mcg", "1 vez al día", "08:00"],
    ["Vitamina D3", "1 cápsula de 1000 UI", "1 vez al día", "14:00"],
    ["Ibuprofeno", "400 mg", "Si hay dolor", ""],
  ],
  [DEMO_IDS.family]: [["Hierro", "80 mg", "1 vez al día", "09:00"]],
  [DEMO_IDS.father]: [
    ["Enalapril", "10 mg", "Cada 12 horas", "08:00, 20:00"],
    ["Metformina", "850 mg", "Con las comidas", "", ["desayuno", "almuerzo", "cena"]],
    ["Atorvastatina", "20 mg", "1 vez al día", "22:00"],
    ["Apixabán", "5 mg", "Cada 12 horas", "09:00, 21:00"],
  ],
  [DEMO_IDS.mother]: [
    ["Omeprazol", "20 mg", "1 vez al día", "07:30"],
    ["Calcio y vitamina D", "1 comprimido", "Con la comida", "", ["almuerzo"]],
  ],
};

export const demoMedicationsOf = (id: string) => medications[id] ?? demoPatientOf(id)?.medications ?? [];

/** A day like any other: only the doses of these last minutes are not taken yet. The father forgets for longer. */
export const untakenMinutesOf = (id: string) => (id === DEMO_IDS.father ? 300 : 45);
