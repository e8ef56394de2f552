/*
 * Answers three location endpoints: the localities of a province, a nearby search read from the
 * query string, and a doctor search read from a JSON body. Both searches turn the place asked for
 * into a centre with centreOf, gather what lies within the radius, and reshape it into the fields
 * of their own answer. The nearby search needs a place and joins centres with outside doctors; the
 * doctor search also works without one and puts published listings ahead of the rest. Nothing is
 * stored here, so each request computes its distances anew.
 */
import { translateSpecialty } from "@/i18n/catalogTranslations";
import { holdsOn } from "@/listing/doctorListing";
import { openingHoursLines, WEEKDAY_KEYS } from "@/listing/openingHours";
import type { NearbySearchAnswer } from "@/search/centres/api";
import type { DoctorSearchAnswer, DoctorSearchResult } from "@/search/specialists/api";
import { type Api, type Ask, accountOf, bodyOf, countOf, refuse, type Wire } from "../api";
import { specialties } from "../demo/doctors";
import { localities, type Point } from "../demo/places";
import type { Services } from "../services";
import { publishedListings } from "./published";
import { reviewsOf } from "./reviews";
import { centreOf, centresAround, kilometres, outsideDoctorsAround, practises } from "./surroundings";

/**
 * Number("") is 0, so an empty parameter is ruled out before converting. "abc" and "Infinity" give
 * undefined, while "0" stays 0 and remains a usable coordinate.
 */
const numberIn = (text: string | undefined) =>
  text && Number.isFinite(Number(text)) ? Number(text) : undefined;

function nearbySearch(c: Ask) {
  const { lat, lng, postal_code, city, province } = c.req.query();
  // Two valid coordinates win over the postal code, city and province. A request that names no
  // place ends here, so the code below can rely on a centre.
  const center =
    centreOf({ lat: numberIn(lat), lng: numberIn(lng), postal_code, city, province }) ??
    refuse(422, "Indica un lugar.");
  const radius = countOf(c, "radius_km", { usual: 15, most: 50 });
  // Ids are compared as text because query values are strings. Without the parameter the list is
  // empty, which practises reads as "any specialty".
  const wanted = specialties
    .filter(({ id }) => c.req.queries("specialty_ids")?.includes(String(id)))
    .map(({ name }) => name);

  // The wanted specialties narrow only the doctors further down, not these centres. The city is
  // the one asked for, cut at its first comma, and is absent in a search by coordinates alone.
  const places = centresAround(center, radius).map(({ street, ...place }) => ({
    ...place,
    address: street,
    city: city?.split(",")[0],
    opening_hours: place.kind === "hospital" ? "24/7" : "Mo-Fr 09:00-20:00",
    has_emergency: place.kind === "hospital",
    specialties: place.kind === "hospital" ? ["cardiology", "trauma", "general"] : [],
    source: "OpenStreetMap",
  }));
  const doctors = outsideDoctorsAround(c.var, center, radius, wanted).map((doctor) => ({
    id: doctor.id,
    kind: "doctors",
    name: doctor.business_name,
    lat: doctor.lat,
    lng: doctor.lng,
    distance_km: doctor.distance_km,
    address: doctor.formatted_address,
    city: doctor.city,
    phone: doctor.phone_number,
    website: doctor.website_url,
    opening_hours: openingHoursLines(doctor.opening_hours, "es").join("; "),
    google_maps_url: doctor.google_maps_url,
    source: "TELAU",
  }));
  // Each part is sorted by distance, but the joined list is not: a doctor at 1 km still follows a
  // hospital at 5 km.
  return {
    center,
    external: [...places.filter(({ kind }) => kind !== "pharmacy"), ...doctors],
    pharmacies: places.filter(({ kind }) => kind === "pharmacy"),
    google_enabled: false,
  } satisfies Wire<NearbySearchAnswer>;
}

type Results = Wire<DoctorSearchResult>[];

function platformDoctors(
  services: Services,
  centre: Point | undefined,
  radius: number,
  wanted: string[],
): Results {
  // flatMap lets a listing drop out by returning an empty array.
  return publishedListings(services).flatMap((listing) => {
    const { lat, lng } = listing;
    // With nothing wanted this is the listing's first specialty, otherwise the first one that
    // matches.
    const specialty = listing.specialties.find(({ name }) => practises(name, wanted))?.name;
    // The checks are against null, not falsiness, because 0 is a valid coordinate.
    const distance_km = centre && lat !== null && lng !== null ? kilometres(centre, { lat, lng }) : undefined;
    // A doctor who sees patients by video needs no place on the map to be found.
    const isNear =
      distance_km === undefined ? !centre || listing.modality !== "in_person" : distance_km <= radius;
    // With a centre, a listing without coordinates passes only if its modality isn't "in_person";
    // with coordinates, the radius decides even for video.
    if (!isNear || (wanted.length > 0 && !specialty)) return [];
    const { average_rating, total_reviews } = reviewsOf(services, listing);
    // "Ana García López" becomes "Ana" and "García López".
    const [first_name, ...surnames] = listing.full_name.split(" ");
    return {
      source: "telau",
      is_our_doctor: true,
      doctor_profile_id: listing.id,
      doctor_id: listing.id,
      place_type: "doctor",
      business_name: listing.full_name,
      first_name,
      last_name: surnames.join(" "),
      specialty: translateSpecialty(specialty, "es"),
      formatted_address: [listing.clinic_name, listing.address].filter(Boolean).join(" · "),
      phone_number: listing.phone,
      website_url: listing.website,
      ...(total_reviews > 0 && { google_rating: average_rating, google_reviews_count: total_reviews }),
      images: [listing.avatar_url ?? [], listing.office_photos].flat().map((image_url) => ({ image_url })),
      latitude: lat,
      longitude: lng,
      distance_km,
      availabilities: listing.availability_schedules
        .filter((block) => holdsOn(block, services.clock.today()))
        .map(({ weekday, valid_from, valid_until }) => ({
          day_of_week: WEEKDAY_KEYS[weekday],
          start_date: valid_from,
          end_date: valid_until,
        })),
    };
  });
}

function outsideResults(
  services: Services,
  centre: Point | undefined,
  radius: number,
  wanted: string[],
): Results {
  const doctors = outsideDoctorsAround(services, centre, radius, wanted).map(
    ({ id, lat, lng, photos, category, ...doctor }) => ({
      ...doctor,
      source: "external",
      source_place_id: id,
      google_category: category,
      images: photos.flatMap((image_url) => (image_url ? { image_url } : [])),
      latitude: lat,
      longitude: lng,
    }),
  );
  // These centres are laid out relative to the point searched from, so without one there are none,
  // whereas outside doctors are then all kept.
  const centres = (centre ? centresAround(centre, radius) : [])
    .filter(({ kind }) => kind !== "pharmacy")
    .map(({ id, kind, name, street, phone, lat, lng, distance_km }) => ({
      source: "openstreetmap",
      source_place_id: id,
      place_type: kind === "doctors" ? "doctor" : kind,
      business_name: name,
      formatted_address: street,
      phone_number: phone,
      latitude: lat,
      longitude: lng,
      distance_km,
    }));
  return [...doctors, ...centres];
}

export function placeRoutes(api: Api) {
  api.get("/api/localities", (c) => {
    // Searching the own entries, rather than indexing by the parameter, keeps a name such as
    // "constructor" from reaching an inherited property.
    const known = Object.entries(localities).find(([province]) => province === c.req.query("province"));
    return c.json({ localities: known?.[1] ?? [] });
  });
  api.get("/api/specialist-search", (c) => c.json(nearbySearch(c)));

  api.post("/api/doctor-search", async (c) => {
    accountOf(c);
    const {
      specialty,
      specialties,
      latitude,
      longitude,
      radius_km = 15,
      limit = 30,
      ...place
    } = await bodyOf(c, {
      specialty: "string",
      specialties: ["string"],
      postal_code: "string",
      city: "string",
      province: "string",
      latitude: "number",
      longitude: "number",
      radius_km: "number",
      limit: "number",
    });
    const centre = centreOf({ ...place, lat: latitude, lng: longitude });
    // An empty `specialties` list still wins over `specialty`, and means no filter.
    const wanted = specialties ?? (specialty ? [specialty] : []);
    // A listing without a distance counts as 0 km, so undefined, 3.2 and 1.5 come out as
    // undefined, 1.5, 3.2.
    const nearestFirst = platformDoctors(c.var, centre, radius_km, wanted).sort(
      (one, other) => (one.distance_km ?? 0) - (other.distance_km ?? 0),
    );
    // The limit cuts the joined list: with 28 platform doctors and a limit of 30, two outside
    // results remain.
    return c.json({
      results: [...nearestFirst, ...outsideResults(c.var, centre, radius_km, wanted)].slice(0, limit),
      google_enabled: false,
      center_latitude: centre?.lat,
      center_longitude: centre?.lng,
    } satisfies Wire<DoctorSearchAnswer>);
  });
}
