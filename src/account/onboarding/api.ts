import { type BackendAccess, request } from "@/core/request";
import type { PatientProfile } from "@/health/patientProfile";

export type FirstDetails = Pick<
  PatientProfile,
  "date_of_birth" | "gender" | "allergies" | "emergency_contact"
>;

export const saveFirstDetails = (access: BackendAccess, details: FirstDetails) =>
  request(access, "/api/patient/onboarding", { method: "POST", json: details });
