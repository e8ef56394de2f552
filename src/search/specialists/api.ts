import type { RecordId } from "@/core/ids";
import { type BackendAccess, listOf, RequestError, requestJson } from "@/core/request";
import type { Coordinate } from "@/listing/location/points";
import type { OpeningHours } from "@/listing/openingHours";
import type { MapPosition } from "@/ui/map/MapView";
import { googlePhotoUrl } from "../places/addresses";
import { GOOGLE_MAPS_KEY } from "../places/googleMaps";
import type { GooglePhoto } from "../places/PhotoCredit";
import { COUNTRY, type NamedPlace } from "../places/placeForm";
import type { RatedPlace } from "../places/RatingLine";

/** A weekday in English, or a period between dates. */
export interface OpenAgenda {
  day_of_week?: string;
  start_date?: string;
  end_date?: string;
}

/** A doctor of the platform, an outside specialist or a clinic. */
export interface DoctorSearchResult extends RatedPlace, GooglePhoto {
  source?: string;
  is_our_doctor?: boolean;
  /** The id of the listing, when the doctor can be booked here. */
  doctor_profile_id?: RecordId;
  doctor_id?: RecordId;
  source_place_id?: string;
  is_featured?: boolean;
  is_clinic?: boolean;
  place_type?: string;
  business_name?: string;
  first_name?: string;
  last_name?: string;
  specialty?: string;
  google_category?: string;
  formatted_address?: string;
  phone_number?: string;
  website_url?: string;
  booking_url?: string;
  google_maps_url?: string;
  images?: { image_url?: string }[];
  latitude?: Coordinate;
  longitude?: Coordinate;
  distance_km?: number;
  availabilities?: OpenAgenda[];
  opening_hours?: OpeningHours;
}

export interface DoctorSearchAnswer {
  results?: DoctorSearchResult[];
  google_enabled?: boolean;
  center_latitude?: Coordinate;
  center_longitude?: Coordinate;
}

/** Without a place or a position, the whole country is searched. */
export interface DoctorSearch extends NamedPlace {
  specialties: readonly string[];
  position?: MapPosition;
}

export interface FoundDoctors extends DoctorSearchAnswer {
  results: DoctorSearchResult[];
  /** Google's places may be shown on Google's map only: without its key they are left out. */
  googleMode: boolean;
}

export async function runDoctorSearch(access: BackendAccess, search: DoctorSearch): Promise<FoundDoctors> {
  const apiUrl = access.apiUrl.replace(/\/+$/, "").replace(/\/api$/, "");
  const { specialties, position } = search;
  const answer = await requestJson<DoctorSearchAnswer | null>({ ...access, apiUrl }, "/api/doctor-search", {
    method: "POST",
    json: {
      specialty: specialties[0] ?? null,
      specialties: specialties.length > 0 ? specialties : null,
      city: search.city || null,
      country: COUNTRY,
      postal_code: search.postal_code || null,
      province: search.province || null,
      latitude: position?.[0] ?? null,
      longitude: position?.[1] ?? null,
      radius_km: 15,
      limit: 30,
      search_mode: "database",
    },
  });
  if (!answer) throw new RequestError(200);

  const googleMode = answer.google_enabled === true && GOOGLE_MAPS_KEY !== "";
  const results = listOf(answer.results).flatMap((result) => {
    if (result.source !== "google") return result;
    if (!googleMode) return [];
    const photo = result.google_photo;
    return photo ? { ...result, images: [{ image_url: googlePhotoUrl(apiUrl, photo, 400) }] } : result;
  });
  return { ...answer, results, googleMode };
}
