import { type BackendAccess, request, requestJson, unlessRefused } from "@/core/request";
import { EMPTY_PATIENT_PROFILE, type PatientProfile } from "./patientProfile";

/** A patient without a stored record has an empty one; any other failure is no record at all. */
export async function getPatientProfile(access: BackendAccess): Promise<PatientProfile> {
  const stored = requestJson<Partial<PatientProfile> | undefined>(access, "/api/patient/profile", {
    keepNulls: true,
  });
  return { ...EMPTY_PATIENT_PROFILE, ...(await unlessRefused(stored, 404)) };
}

/** Replaces the whole record, so what was never read is never written over. */
export async function storePatientProfile(access: BackendAccess, record: PatientProfile | undefined) {
  if (!record) throw new Error("The profile is not loaded");
  await request(access, "/api/patient/profile", { method: "POST", json: record });
}
