import { type BackendAccess, RequestError, requestJson } from "@/core/request";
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

/** `undefined` when the doctor has none: a new doctor is listed only after filling in the public profile. */
export const getOwnListing = (access: BackendAccess & { signal?: AbortSignal }) =>
  unlessRefused(requestJson<DoctorListing>(access, "/api/doctors/me", { signal: access.signal }));

export const getDoctorAccount = (access: BackendAccess & { signal?: AbortSignal }) =>
  unlessRefused(requestJson<DoctorAccount>(access, "/api/doctor/me", { signal: access.signal }));

async function unlessRefused<T>(answer: Promise<T>): Promise<T | undefined> {
  try {
    return await answer;
  } catch (error) {
    if (error instanceof RequestError && error.status >= 400 && error.status < 500) return undefined;
    throw error;
  }
}
