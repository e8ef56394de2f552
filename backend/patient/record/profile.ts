import { EMPTY_PATIENT_PROFILE, type PatientProfile } from "@/health/patientProfile";
import { type Api, type Ask, bodyOf, patientOf } from "../../api";
import { demoProfileOf } from "../../demo/profiles";
import { kept } from "../../kept";
import type { Person } from "../../people";

/** The medical profile; the application sends it back whole, so unknown fields are kept too. */
export const medicalProfileOf = kept(
  ({ clock }, person: Person): PatientProfile & Record<string, unknown> => ({
    ...EMPTY_PATIENT_PROFILE,
    full_name: person.fullName,
    email: person.email,
    user_id: person.id,
    emergency_link_active: true,
    ...demoProfileOf(person.id, clock.now()),
  }),
);

const texts = Object.fromEntries(
  Object.keys(EMPTY_PATIENT_PROFILE).map((field) => [field, "string" as const]),
);

/** Writes the request's fields over the person's profile. */
export async function saveProfile(c: Ask, person: Person): Promise<PatientProfile> {
  const known = Object.entries(await bodyOf(c, texts)).map(([field, text = ""]) => [field, text]);
  return Object.assign(medicalProfileOf(c.var, person), await c.req.json(), Object.fromEntries(known));
}

export function profileRoutes(api: Api) {
  api.get("/api/patient/profile", (c) => c.json(medicalProfileOf(c.var, patientOf(c))));
  api.post("/api/patient/profile", async (c) => c.json(await saveProfile(c, patientOf(c))));
}
