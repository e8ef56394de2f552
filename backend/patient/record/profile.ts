/*
 * Holds a medical profile for a person and serves it together with values that are worked out on
 * reading. A read lays the state of the emergency link and the list of active medicines over the
 * stored fields. A write goes the other way: saveProfile takes those derived fields out before it
 * changes the stored object.
 */
import { EMPTY_PATIENT_PROFILE, type PatientProfile } from "@/health/patientProfile";
import { unplannedOf } from "@/health/profileValues";
import { type Api, type Ask, bodyOf, patientOf } from "../../api";
import { demoProfileOf } from "../../demo/profiles";
import { daysAgoAt } from "../../demo/when";
import { kept } from "../../kept";
import type { Person } from "../../people";
import type { Services } from "../../services";
import { linkStateOf } from "./emergencyLink";
import { medicationsOf } from "./medications";

/** The medical profile; the application sends it back whole, so unknown fields are kept too. */
export const medicalProfileOf = kept(
  ({ clock }, person: Person): PatientProfile & { updated_at: string } & Record<string, unknown> => ({
    ...EMPTY_PATIENT_PROFILE,
    full_name: person.fullName,
    email: person.email,
    user_id: person.id,
    updated_at: daysAgoAt(clock, 12),
    ...demoProfileOf(person.id, clock.today()),
  }),
);

/** The medicines of the plan, then those that only the profile names. */
export function activeMedicationsOf(services: Services, person: Person): string[] {
  // The plan is passed on to unplannedOf as well, so that the profile's own medicines can be told
  // from those already listed.
  const plan = medicationsOf(services, person);
  return [
    ...plan.map(({ medication_name, dosage }) => `${medication_name} ${dosage}`.trim()),
    ...unplannedOf(medicalProfileOf(services, person), plan),
  ];
}

/**
 * The shape that bodyOf checks: the fields of the empty profile, each expected as text.
 */
const texts = Object.fromEntries(
  Object.keys(EMPTY_PATIENT_PROFILE).map((field) => [field, "string" as const]),
);

/** Writes the request's fields over the person's profile, but for those that this backend works out. */
export async function saveProfile(c: Ask, person: Person): Promise<PatientProfile> {
  // A known field that comes out undefined is stored as an empty text.
  const known = Object.entries(await bodyOf(c, texts)).map(([field, text = ""]) => [field, text]);
  // The checked fields are spread last and so win over the same names in the raw body, which is
  // there for the unknown ones.
  const { emergency_link_active, emergency_url, qr_code_base64, active_medications, ...written } = {
    ...(await c.req.json()),
    ...Object.fromEntries(known),
  };
  // The stored object is changed in place, so fields missing from the request keep their values.
  // The stamp comes last and overrides an `updated_at` that the client sent back.
  return Object.assign(medicalProfileOf(c.var, person), written, { updated_at: c.var.clock.stamp() });
}

export function profileRoutes(api: Api) {
  api.get("/api/patient/profile", async (c) => {
    const person = patientOf(c);
    const { active, ...link } = await linkStateOf(c.var, person);
    return c.json({
      ...medicalProfileOf(c.var, person),
      ...link,
      emergency_link_active: active,
      active_medications: activeMedicationsOf(c.var, person),
    } satisfies PatientProfile);
  });
  api.post("/api/patient/profile", async (c) => c.json(await saveProfile(c, patientOf(c))));
}
