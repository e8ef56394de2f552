import type { RecordId } from "@/core/ids";
import { type BackendAccess, listOf, RequestError, requestJson } from "@/core/request";
import { positionOf } from "@/listing/location/points";
import type { OpeningHours } from "@/listing/openingHours";
import type { MapPosition } from "@/ui/map/MapView";
import type { GooglePhoto } from "../places/PhotoCredit";
import { COUNTRY, type NamedPlace } from "../places/placeForm";
import type { RatedPlace } from "../places/RatingLine";

/** A hospital, a clinic, another health centre or a pharmacy. */
interface NearbyPlace extends RatedPlace, GooglePhoto {
  id: RecordId;
  kind?: string;
  name?: string;
  lat?: number;
  lng?: number;
  distance_km?: number;
  address?: string;
  city?: string;
  /** These three may hold several values, separated by ";". */
  phone?: string;
  mobile?: string;
  website?: string;
  opening_hours?: OpeningHours;
  has_emergency?: boolean;
  /** OpenStreetMap's codes. */
  specialties?: string[];
  /** "Google"; anything else is OpenStreetMap. */
  source?: string;
  google_maps_url?: string;
}

export interface NearbySearchAnswer {
  center: { lat: number; lng: number; label?: string };
  external?: NearbyPlace[];
  pharmacies?: NearbyPlace[];
  google_enabled?: boolean;
}

export interface Centre extends NearbyPlace {
  /** The kind that decides on its label, its colour and its pin. */
  amenity?: string;
}

export interface FoundCentres {
  center: MapPosition;
  /** The short name of the place that was searched. */
  label?: string;
  external: Centre[];
  pharmacies: Centre[];
  fromGoogle: boolean;
}

export interface CentreSearch {
  radius: number;
  language: string;
  specialtyIds: readonly RecordId[];
  specialtyNames: readonly string[];
  place: NamedPlace & { lat?: number; lng?: number };
}

export async function searchPlaces(access: BackendAccess, search: CentreSearch): Promise<FoundCentres> {
  const { place } = search;
  const query = new URLSearchParams({ radius_km: String(search.radius), lang: search.language });
  for (const id of search.specialtyIds) query.append("specialty_ids", String(id));
  for (const name of search.specialtyNames) query.append("specialty_names", name);
  for (const [field, value] of Object.entries(place)) query.append(field, String(value));
  if (place.postal_code || place.city) query.append("country", COUNTRY);

  // The backend asks outside services in turn, which can take them long.
  const answer = await requestJson<NearbySearchAnswer | null>(access, "/api/specialist-search", {
    query,
    unhurried: true,
  });
  const center = positionOf(answer?.center?.lat, answer?.center?.lng);
  if (!answer || !center) throw new RequestError(200);
  return {
    center,
    label: answer.center.label?.split(",")[0],
    external: listOf(answer.external).map((centre) => ({ ...centre, amenity: centre.kind })),
    pharmacies: listOf(answer.pharmacies).map((pharmacy) => ({ ...pharmacy, amenity: "pharmacy" })),
    fromGoogle: answer.google_enabled === true,
  };
}
