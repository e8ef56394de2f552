/*
 * Loads and saves the part of the patient profile that the onboarding form fills in, reading from
 * the stored profile and posting to a path of its own.
 */
import { type BackendAccess, request } from "@/core/request";
import type { PatientProfile } from "@/health/patientProfile";
import { getPatientProfile } from "@/health/storedProfile";

export type FirstDetails = Pick<
  PatientProfile,
  "date_of_birth" | "gender" | "allergies" | "emergency_contact"
>;

/** What is stored by now: somebody may have filled in the profile before this form. */
export async function getFirstDetails(access: BackendAccess): Promise<FirstDetails> {
  const { date_of_birth, gender, allergies, emergency_contact } = await getPatientProfile(access);
  // Null or missing values become the empty text, which a form field can hold and which
  // BirthDateSelect takes as nothing chosen.
  return {
    date_of_birth: date_of_birth ?? "",
    gender: gender ?? "",
    allergies: allergies ?? "",
    emergency_contact: emergency_contact ?? "",
  };
}

export const saveFirstDetails = (access: BackendAccess, details: FirstDetails) =>
  request(access, "/api/patient/onboarding", { method: "POST", json: details });
