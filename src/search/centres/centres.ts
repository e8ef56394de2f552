/*
 * Turns a centre from the backend into what the list and the maps show: label, colour, key, pin,
 * address, phone and links. Missing fields are expected throughout, so the helpers fall back step
 * by step. The last two functions work on lists: placesOfTab picks the places of a tab, and
 * nearestFirst filters and orders a list by name and distance.
 */
import { safeWebAddress } from "@/core/addresses";
import { API_BASE } from "@/core/backend";
import { directionsUrl } from "@/core/directions";
import type { TextKey, Translate } from "@/i18n/lookup";
import { positionOf } from "@/listing/location/points";
import { googlePhotoUrl } from "../places/addresses";
import { formatDistance } from "../places/distance";
import type { Centre, FoundCentres } from "./api";

export type CentreTab = "all" | "external" | "pharmacies";

export const KIND_COLOURS = { hospital: "#EE2537", clinic: "#027FFF", pharmacy: "#a208ea" };

const AMENITY_LABELS = new Map<string | undefined, TextKey>([
  ["hospital", "amenity_hospital"],
  ["clinic", "amenity_clinic"],
  ["doctors", "amenity_doctors"],
  ["pharmacy", "amenity_pharmacy"],
]);

export const amenityLabel = (kind: string | undefined, t: Translate) =>
  t(AMENITY_LABELS.get(kind) ?? "amenity_other");

/**
 * Other kinds, "doctors" or a missing one among them, share the hospital's colour.
 */
export const colourOf = ({ amenity }: Centre) =>
  KIND_COLOURS[amenity === "clinic" || amenity === "pharmacy" ? amenity : "hospital"];

export const keyOf = (place: Centre) => `ex-${place.id}`;

export const pinOf = (place: Centre) => positionOf(place.lat, place.lng);

/**
 * A name of spaces only counts as missing, hence the trim before "||".
 */
export const nameOf = (place: Centre, t: Translate) => place.name?.trim() || amenityLabel(place.amenity, t);

/** "Farmacia · 420 m". */
export const kindAndDistance = (place: Centre, t: Translate) =>
  [amenityLabel(place.amenity, t), formatDistance(place.distance_km)].filter(Boolean).join(" · ");

/**
 * Splitting gives at least one part, even for an empty text, so the "!" holds.
 */
export const firstListValue = (text = "") => text.split(";")[0]!.trim();

export const phoneOf = (place: Centre) => firstListValue(place.phone) || firstListValue(place.mobile);

/**
 * Every text includes the empty string, so a missing city adds nothing. "Mayor 1, Soria" with city
 * "Soria" stays as it is.
 */
export const placeAddressLine = ({ address = "", city = "" }: Centre) =>
  [address, address.includes(city) ? "" : city].filter(Boolean).join(", ");

export const placePhotoUrl = (place: Centre, width = 200) =>
  place.google_photo && googlePhotoUrl(API_BASE, place.google_photo, width);

/** The place's own page on the map, else the way there. */
export function placeMapsUrl(place: Centre): string | undefined {
  // Coordinates win over the written address. With neither, this is an empty string and no
  // directions link is made.
  const destination = pinOf(place) ?? placeAddressLine(place);
  return safeWebAddress(place.google_maps_url) ?? (destination ? directionsUrl(destination) : undefined);
}

/** Pharmacies have no specialties: with one selected they stay on their own tab. */
export function placesOfTab(found: FoundCentres | undefined, tab: CentreTab, bySpecialty: boolean): Centre[] {
  // Before the first answer both lists are empty. A single list is returned as the answer's own
  // array, so callers must not sort it in place.
  const { external = [], pharmacies = [] } = found ?? {};
  if (tab === "pharmacies") return pharmacies;
  return tab === "external" || bySpecialty ? external : [...external, ...pharmacies];
}

/** Those with this in their name, nearest first; places without a distance come last. */
export function nearestFirst(places: readonly Centre[], name: string): Centre[] {
  const wanted = name.trim().toLowerCase();
  // Two missing distances subtract to 0 and keep their order; Infinity minus Infinity would give
  // NaN.
  const distance = (place: Centre) => place.distance_km ?? Number.MAX_VALUE;
  return places
    .filter((place) => (place.name ?? "").toLowerCase().includes(wanted))
    .sort((one, other) => distance(one) - distance(other));
}
