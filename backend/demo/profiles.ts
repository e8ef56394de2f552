import type { PatientProfile } from "@/health/patientProfile";
import { CHILD_ID, demoPatientOf } from "./patients";
import { DEMO_IDS } from "./people";

const profiles: Record<string, Partial<PatientProfile>> = {
  [DEMO_IDS.patient]: {
    date_of_birth: "1987-04-12",
    gender: "Femenino",
    blood_type: "A+",
    height: "165",
    weight: "62",
    organ_donor: "Sí",
    insurance_provider: "Vidamar Salud",
    allergies: "Penicilina",
    chronic_conditions: "Hipotiroidismo",
    current_medications: "Levotiroxina 50 mcg, vitamina D3",
    emergency_contact: "Daniel Ortega, 600 222 111",
  },
  [DEMO_IDS.family]: {
    date_of_birth: "1978-09-30",
    gender: "Femenino",
    blood_type: "O+",
    height: "170",
    weight: "68",
    emergency_contact: "Pablo Ruiz, 600 777 888",
  },
  [DEMO_IDS.father]: {
    gender: "Masculino",
    blood_type: "O-",
    height: "168",
    weight: "79",
    allergies: "Contrastes yodados",
    chronic_conditions: "Hipertensión, diabetes tipo 2, fibrilación auricular",
    current_medications: "Enalapril, metformina, atorvastatina, apixabán",
    medical_notes: "Lleva audífono en el oído derecho. Camina con bastón.",
    emergency_contact: "Marta Ruiz, 600 333 444",
  },
  [DEMO_IDS.mother]: {
    date_of_birth: "1946-02-08",
    gender: "Femenino",
    blood_type: "A-",
    height: "158",
    weight: "64",
    chronic_conditions: "Osteoporosis, reflujo",
    emergency_contact: "Marta Ruiz, 600 333 444",
  },
};

/** These stay as old as their story says, whatever the year. */
const ageless: Record<string, [age: number, birthday: string]> = {
  [DEMO_IDS.father]: [82, "03-14"],
  [CHILD_ID]: [7, "05-22"],
};

export function demoProfileOf(id: string, today: string): Partial<PatientProfile> | undefined {
  const profile = profiles[id] ?? demoPatientOf(id)?.profile;
  if (!ageless[id]) return profile;
  const [age, birthday] = ageless[id];
  const year = Number(today.slice(0, 4)) - age - (today.slice(5) < birthday ? 1 : 0);
  return { ...profile, date_of_birth: `${year}-${birthday}` };
}

/** Only the father has a history PIN from the start. */
export const demoPinOf = (id: string): string | undefined => (id === DEMO_IDS.father ? "1234" : undefined);
