import type { FullHealthRecord } from "@/patient/record/overview/api";
import type { Ask, Wire } from "../../api";
import type { Person } from "../../people";
import { upcomingOf } from "../../search/appointments";
import { documentsOf } from "./documents";
import { medicationsOf } from "./medications";
import { checkPin } from "./pin";
import { medicalProfileOf } from "./profile";
import { readingsOf } from "./readings";
import { summaryOf } from "./summary";

/** Answers a visitor who has one of the patient's links, and the PIN, with the whole record. */
export function openFullRecord(c: Ask, patient: Person) {
  checkPin(c, patient);
  const { full_name, date_of_birth, blood_type, allergies, chronic_conditions, current_medications } =
    medicalProfileOf(c.var, patient);
  return c.json({
    profile: { full_name, date_of_birth, blood_type, allergies, chronic_conditions, current_medications },
    documents: documentsOf(c.var, patient),
    medications: medicationsOf(c.var, patient),
    readings: readingsOf(c.var, patient),
    appointments: upcomingOf(c.var, patient),
    summary: summaryOf(c.var, patient),
  } satisfies Wire<FullHealthRecord>);
}
