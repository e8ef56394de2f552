import type { TestBackend } from "./backend";

const FIRST = ["Ana", "Luis", "Nuria", "Óscar", "Íñigo", "Zoe", "María José", "Youssef", "Carla", "Tomás"];
const LAST = [
  "Álvarez",
  "Benítez",
  "Cano",
  "Díaz",
  "Esteve",
  "Font",
  "Gil",
  "Haddad",
  "Ibáñez",
  "Jordá",
  "Lara",
];

/** Gives the demonstration doctor this many patients more. Call it before the portal opens. */
export function addPatients(backend: TestBackend, count: number) {
  const doctor = backend.people.byEmail("doctor@demo.test")!;
  for (let number = 0; number < count; number++) {
    const fullName = `${FIRST[number % 10]} ${LAST[number % 11]} ${LAST[(number * 7) % 11]}`;
    const email = `patient-${number}@demo.test`;
    backend.people.add({ fullName, email, role: "patient", doctors: [doctor.id] });
  }
}
