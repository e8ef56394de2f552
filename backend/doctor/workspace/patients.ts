import { type Ask, accountOf, refuse } from "../../api";
import type { People, Person } from "../../people";

const treats = (doctor: Person) => (person: Person) => Boolean(person.doctors?.includes(doctor.id));

export const patientsOf = (people: People, doctor: Person) =>
  people.all.filter(treats(doctor)).sort((a, b) => a.fullName.localeCompare(b.fullName, "es"));

/** One of the asking doctor's patients; nobody else's record opens. */
export function ownPatient(c: Ask, id: unknown): Person {
  const doctor = verifiedDoctor(c);
  const person = c.var.people.byId(String(id));
  return person && treats(doctor)(person) ? person : refuse(404, "Este paciente no está en tu lista.");
}

export function verifiedDoctor(c: Ask): Person {
  const doctor = accountOf(c, "doctor");
  return doctor.verified ? doctor : refuse(403, "Tu cuenta está pendiente de verificación.");
}
