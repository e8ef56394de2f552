import { type BackendAccess, isRefusal, request, requestJson } from "@/core/request";
import { EMPTY_PATIENT_PROFILE, type PatientProfile } from "./patientProfile";

/** A patient without a stored record has an empty one; any other failure is no record at all. */
export async function getPatientProfile(access: BackendAccess): Promise<PatientProfile> {
  try {
    const stored = await requestJson<Partial<PatientProfile> | undefined>(access, "/api/patient/profile", {
      keepNulls: true,
    });
    return { ...EMPTY_PATIENT_PROFILE, ...stored };
  } catch (error) {
    if (isRefusal(error, 404)) return EMPTY_PATIENT_PROFILE;
    throw error;
  }
}

/** Replaces the whole record, so what was never read is never written over. */
export async function storePatientProfile(access: BackendAccess, record: PatientProfile | undefined) {
  if (!record) throw new Error("The profile is not loaded");
  await request(access, "/api/patient/profile", { method: "POST", json: record });
}
