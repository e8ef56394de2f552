import { requestJson } from "@/core/request";
import type { LoadAccess } from "@/session/useLoad";

/** One entry of the doctor's list of patients. */
export interface DoctorPatient {
  user_id: string | number;
  full_name?: string;
  date_of_birth?: string;
  gender?: string;
}

/** The doctor's own account. */
export interface DoctorAccount {
  user_id?: string | number;
  full_name?: string;
  specialty?: string;
  photo_url?: string;
  license_number?: string;
  [field: string]: unknown;
}

/** What patients find and book. The workspace reads these fields and hands the rest on. */
export interface DoctorListing {
  id: string | number;
  full_name?: string;
  avatar_url?: string | null;
  specialties?: { id: string | number; name: string }[];
  [field: string]: unknown;
}

export const listPatients = (access: LoadAccess) =>
  requestJson<DoctorPatient[]>(access, "/api/doctor/patients", access);

/** Refused with 404 while the doctor has none: one exists only after filling in the public profile. */
export const getOwnListing = (access: LoadAccess) =>
  requestJson<DoctorListing>(access, "/api/doctors/me", access);

export const getDoctorAccount = (access: LoadAccess) =>
  requestJson<DoctorAccount>(access, "/api/doctor/me", access);
