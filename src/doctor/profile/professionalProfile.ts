import { safeWebAddress } from "@/core/addresses";
import type { RecordId } from "@/core/ids";

/** Names of languages, objects that hold them, or one text with commas. */
export type CareLanguageValue = string | readonly (string | { code?: string; name?: string } | null)[];

/** A file of the profile: a portrait, one of the two documents, a picture or a video of the practice. */
export interface ProfileMedia {
  id: RecordId;
  media_type?: string;
  /** Whole, or relative to the backend. */
  file_url?: string;
  mime_type?: string;
}

export interface EducationEntry {
  id: RecordId;
  institution?: string;
  degree?: string;
  field_of_study?: string;
  start_year?: number;
  end_year?: number;
  description?: string;
}

/** What a doctor registers with, keeps up to date, and is verified by. Some fields go by two names. */
export interface DoctorProfessionalProfile {
  first_name?: string;
  last_name?: string;
  date_of_birth?: string;
  birth_date?: string;
  country?: string;
  residence_country?: string;
  phone?: string;
  email?: string;
  address?: string;
  city?: string;
  postal_code?: string;
  latitude?: number;
  longitude?: number;
  website?: string;
  specialty?: string;
  subspecialties?: string;
  /** May only hold the place of a number: show it through `givenLicence`. */
  medical_license?: string;
  professional_registration_number?: string;
  years_of_experience?: number;
  years_experience?: number;
  professional_college?: string;
  insurance_company?: string;
  google_maps_url?: string;
  languages?: CareLanguageValue;
  bio?: string;
  professional_description?: string;
  presentation_video_url?: string;
  clinic_video_url?: string;
  /** "verified" or "rejected"; anything else is pending. */
  verification_status?: string;
  profile_picture_url?: string;
  identity_document_url?: string;
  professional_registration_certificate_url?: string;
  consultation_phone?: string;
  college_country?: string;
  media?: ProfileMedia[];
  educations?: EducationEntry[];
}

/** The backend wants a number at registration, where none is asked for. */
export const madeUpLicence = (now: number) => `LIC-${now}`;

/** The licence number that the doctor gave; "" for one that the backend or the registration made up. */
export function givenLicence(number: string | undefined): string {
  return !number || /^(PENDIENTE-|LIC-\d{13}$)/.test(number) ? "" : number;
}

/** Where a file of the profile opens. The backend writes some addresses without its own origin. */
export function absoluteMediaUrl(address: string | undefined, apiUrl: string): string | undefined {
  if (!address) return undefined;
  return safeWebAddress(/^https?:/i.test(address) ? address : `${apiUrl}/${address.replace(/^\//, "")}`);
}
