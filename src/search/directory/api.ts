import type { RecordId } from "@/core/ids";
import { type BackendAccess, requestJson } from "@/core/request";

interface DirectoryEducation {
  degree?: string;
  institution?: string;
  start_year?: number | string;
  end_year?: number | string;
}

/** A verified specialist. Every field may be missing. */
export interface DirectorySpecialist {
  id?: RecordId;
  user_id?: RecordId;
  full_name?: string;
  /** The Spanish name. */
  specialty?: string;
  photo_url?: string;
  verified?: boolean;
  experience_years?: number;
  city?: string;
  location?: string;
  bio?: string;
  /** One text, not a list. */
  languages?: string;
  availability_schedule?: string | { dias?: string };
  license_number?: string;
  professional_college?: string;
  presentation_video_url?: string;
  clinic_video_url?: string;
  clinic_photos?: string[];
  educations?: DirectoryEducation[];
}

export async function listSpecialists(access: BackendAccess): Promise<DirectorySpecialist[]> {
  const answer = await requestJson<unknown>(access, "/api/specialists");
  return Array.isArray(answer) ? answer.filter(Boolean) : [];
}
