import { safeWebAddress } from "@/core/addresses";
import { type Coordinate, positionOf } from "@/listing/location/points";
import type { MapPosition } from "@/ui/map/MapView";
import type { DoctorSearch, DoctorSearchResult, FoundDoctors } from "./api";
import { localizeSpecialty } from "./specialties";

export type ResultKind = "platform" | "clinic" | "outside";
export type KindTab = "all" | "internal" | "external_doctors";

export const KIND_COLOURS = { platform: "#0052FF", clinic: "#059669", outside: "#4E0707" };
export const GOOGLE_KIND_COLOURS = { ...KIND_COLOURS, outside: "#D7263D" };
export const KIND_SYMBOLS = { platform: "🩺", clinic: "🏥", outside: "⚕️" };

const CLINIC_WORDS =
  /centro|cl[ií]nica|hospital|instituto|fundaci[oó]n|sanatorio|[ie]ps\b|laboratorio|unidad|complejo|sede|policl[ií]nic|diagn[oó]stic|sociedad m[eé]dica|grupo m[eé]dico|salud/i;

/** By what the record says of itself; where it says nothing, by its words. */
export function isClinicOrHospital(record: DoctorSearchResult | null | undefined): boolean {
  if (!record || record.is_our_doctor || record.place_type === "doctor" || record.is_clinic === false)
    return false;
  if (record.is_clinic === true || record.place_type === "clinic" || record.place_type === "hospital")
    return true;
  return [record.business_name, record.google_category, record.specialty].some((text) =>
    CLINIC_WORDS.test(text ?? ""),
  );
}

export const kindOf = (result: DoctorSearchResult): ResultKind =>
  result.is_our_doctor ? "platform" : isClinicOrHospital(result) ? "clinic" : "outside";

export const keyOf = (result: DoctorSearchResult) =>
  String(result.source_place_id || (result.doctor_id ?? result.business_name ?? nameOf(result)));

export const nameOf = ({ business_name, first_name, last_name }: DoctorSearchResult) =>
  business_name || ["Dr.", first_name, last_name].filter(Boolean).join(" ");

export const specialtyOf = (result: DoctorSearchResult, language: string) =>
  localizeSpecialty(result.specialty || result.google_category || "", language);

export const photosOf = ({ images = [] }: DoctorSearchResult) =>
  images.flatMap((image) => image?.image_url || []);

export const isBookable = (result: DoctorSearchResult) =>
  Boolean(result.doctor_profile_id || safeWebAddress(result.booking_url));

/** Listings write 0 where they know no coordinate. */
function knownPosition(latitude: Coordinate, longitude: Coordinate): MapPosition | undefined {
  const position = positionOf(latitude, longitude);
  return position?.every(Boolean) ? position : undefined;
}

export const pinOf = (result: DoctorSearchResult) => knownPosition(result.latitude, result.longitude);

/** Clinics are under "all" only. */
export const resultsOfTab = (results: readonly DoctorSearchResult[], tab: KindTab) =>
  results.filter(
    (result) => tab === "all" || kindOf(result) === (tab === "internal" ? "platform" : "outside"),
  );

export function shownResults(results: readonly DoctorSearchResult[], tab: KindTab, filter: string) {
  const wanted = filter.trim().toLowerCase();
  return resultsOfTab(results, tab).filter(({ business_name, first_name, last_name }) =>
    [business_name, first_name, last_name].some((name = "") => name.toLowerCase().includes(wanted)),
  );
}

export interface MapTarget {
  center: MapPosition;
  zoom: number;
}

export const WHOLE_COUNTRY: MapTarget = { center: [40.2, -3.7], zoom: 6 };

/** Where the map looks after an answer: the smaller the searched place, the closer. */
export function targetAfter(before: MapTarget, found: FoundDoctors, search: DoctorSearch): MapTarget {
  const center = knownPosition(found.center_latitude, found.center_longitude);
  if (!center) return { ...before, center: (found.results[0] && pinOf(found.results[0])) ?? before.center };
  if (search.postal_code) return { center, zoom: 14 };
  if (search.city || search.position) return { center, zoom: 12 };
  return { center, zoom: search.province ? 9 : 6 };
}

/** The same search in words, for Google Maps. */
export function mapsSearchText(
  specialty: string | undefined,
  locality: string,
  position: MapPosition | undefined,
): string {
  const wanted = specialty || "médico especialista";
  if (locality) return `${wanted} en ${locality}`;
  return position
    ? `${wanted} cerca de ${position[0].toFixed(4)},${position[1].toFixed(4)}`
    : `${wanted} en España`;
}
