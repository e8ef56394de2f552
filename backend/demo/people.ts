import type { Person } from "../people";
import { demoPatients } from "./patients";

export const DEMO_PASSWORD = "demo1234";

/** The accounts that the start prints, with what each shows. */
export const DEMO_ACCOUNTS = [
  { email: "patient@demo.test", shows: "patient" },
  { email: "family@demo.test", shows: "patient who looks after her father (82) and her mother" },
  { email: "doctor@demo.test", shows: "doctor" },
  { email: "pending@demo.test", shows: "doctor awaiting verification" },
  { email: "verifier@demo.test", shows: "verifier" },
];

export const DEMO_IDS = {
  patient: "pac-lucia",
  family: "pac-marta",
  father: "pac-antonio",
  mother: "pac-carmen",
  doctor: "med-elena",
  pending: "med-javier",
  verifier: "ver-sofia",
};

export function demoPeople(): Person[] {
  const ready = { emailVerified: true, termsAccepted: true };
  const account = { ...ready, password: DEMO_PASSWORD, relatives: [] };
  return [
    {
      ...account,
      id: DEMO_IDS.patient,
      email: "patient@demo.test",
      fullName: "Lucía Fernández Ortega",
      role: "patient",
      doctors: [DEMO_IDS.doctor],
      phone: "+34 600 111 222",
    },
    {
      ...account,
      id: DEMO_IDS.family,
      email: "family@demo.test",
      fullName: "Marta Ruiz Navarro",
      role: "patient",
      phone: "+34 600 333 444",
      relatives: [
        { id: DEMO_IDS.father, relationship: "Padre" },
        { id: DEMO_IDS.mother, relationship: "Madre" },
      ],
    },
    {
      ...ready,
      id: DEMO_IDS.father,
      email: "antonio@demo.test",
      fullName: "Antonio Ruiz Serrano",
      role: "patient",
      doctors: [DEMO_IDS.doctor],
      relatives: [],
    },
    {
      ...ready,
      id: DEMO_IDS.mother,
      email: "carmen@demo.test",
      fullName: "Carmen Navarro Gil",
      role: "patient",
      doctors: [DEMO_IDS.doctor],
      relatives: [],
    },
    {
      ...account,
      id: DEMO_IDS.doctor,
      email: "doctor@demo.test",
      fullName: "Elena Martín Soler",
      role: "doctor",
      verified: true,
      phone: "+34 600 555 666",
    },
    {
      ...account,
      id: DEMO_IDS.pending,
      email: "pending@demo.test",
      fullName: "Javier Campos Rey",
      role: "doctor",
    },
    {
      ...account,
      id: DEMO_IDS.verifier,
      email: "verifier@demo.test",
      fullName: "Sofía Herrero Pons",
      role: "verifier",
    },
    ...demoPatients.map(({ id, fullName }) => ({
      ...ready,
      id,
      email: `${id.slice(0, 8)}@demo.test`,
      fullName,
      role: "patient" as const,
      relatives: [],
      doctors: [DEMO_IDS.doctor],
    })),
  ];
}
