import { EMPTY_PATIENT_PROFILE, type PatientProfile } from "@/health/patientProfile";
import { type Api, bodyOf, patientOf } from "../../api";
import { DEMO_IDS } from "../../demoPeople";
import { demoPatientOf } from "../../doctor/workspace/demoPatients";
import { kept } from "../../kept";
import type { Person } from "../../people";

/** The medical profile; the application sends it back whole, so unknown fields are kept too. */
export const medicalProfileOf = kept(
  (person: Person): Record<string, unknown> => ({
    ...EMPTY_PATIENT_PROFILE,
    full_name: person.fullName,
    email: person.email,
    user_id: person.id,
    emergency_link_active: true,
    ...(demoProfiles[person.id] ?? demoPatientOf(person.id)?.profile),
  }),
);

const demoProfiles: Record<string, Partial<PatientProfile>> = {
  [DEMO_IDS.patient]: {
    date_of_birth: "1987-04-12",
    gender: "Femenino",
    blood_type: "A+",
    height: "165",
    weight: "62",
    organ_donor: "Sí",
    insurance_provider: "Sanitas",
    allergies: "Penicilina",
    chronic_conditions: "Hipotiroidismo",
    current_medications: "Levotiroxina 50 mcg, vitamina D3",
    emergency_contact: "Daniel Ortega, 600 222 111",
  },
  [DEMO_IDS.family]: {
    date_of_birth: "1978-09-30",
    gender: "Femenino",
    blood_type: "0+",
    height: "170",
    weight: "68",
    emergency_contact: "Pablo Ruiz, 600 444 333",
  },
  [DEMO_IDS.father]: {
    date_of_birth: `${new Date().getFullYear() - 83}-12-31`,
    gender: "Masculino",
    blood_type: "0-",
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

export function profileRoutes(api: Api) {
  api.get("/api/patient/profile", (c) => c.json(medicalProfileOf(patientOf(c))));
  api.post("/api/patient/profile", async (c) => {
    const profile = medicalProfileOf(patientOf(c));
    return c.json(Object.assign(profile, await bodyOf(c)));
  });
}
