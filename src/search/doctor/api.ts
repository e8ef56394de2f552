/*
 * Describes what the public page receives of a doctor and fetches it by slug. Most fields are
 * picked from `DoctorListing`, so their types follow it. The answer may be null, which callers
 * must deal with before they show a profile.
 */
import { type BackendAccess, requestJson } from "@/core/request";
import type { DoctorListing, Modality } from "@/listing/doctorListing";
import type { RatingSummary } from "@/listing/reviews/api";

type PublicFields =
  | "id"
  | "full_name"
  | "avatar_url"
  | "modality"
  | "years_experience"
  | "timezone"
  | "clinic_name"
  | "address"
  | "education"
  | "languages"
  | "website"
  | "google_maps_url";

/** What anybody may read of a doctor. */
export interface PublicDoctorListing extends Pick<DoctorListing, PublicFields> {
  /**
   * Plain names, whereas those of `DoctorListing` are objects with a `name`.
   */
  specialties?: string[];
  /** On the doctor's clock; 0 is Monday. */
  weekly?: { weekday: number; start: string; end: string; modality: Modality }[];
  reviews?: RatingSummary;
}

export const getPublicDoctor = (access: BackendAccess, slug: string) =>
  requestJson<PublicDoctorListing | null>(access, "/api/public/doctors/:slug", { params: { slug } });
