import { translateSpecialty } from "@/i18n/catalogTranslations";
import { type Api, type Ask, accountOf, bodyOf } from "../api";
import { knownPlaces, localities, type Point, surroundings } from "../demo/places";
import { listingsOf } from "../doctor/profile/listings";
import { reviewsOf } from "./reviews";

const kilometres = (one: Point, other: Point) => {
  const north = (one.lat - other.lat) * 111.2;
  const east = (one.lng - other.lng) * 111.2 * Math.cos((one.lat * Math.PI) / 180);
  return Math.round(Math.hypot(north, east) * 10) / 10;
};

function around(centre: Point, radius: number) {
  return surroundings
    .map(({ north, east, ...place }, index) => {
      const point = { lat: centre.lat + north, lng: centre.lng + east };
      return { ...place, ...point, id: index + 1, distance_km: kilometres(centre, point) };
    })
    .filter(({ distance_km }) => distance_km <= radius)
    .sort((one, other) => one.distance_km - other.distance_km);
}

function nearbySearch(c: Ask) {
  const { lat, lng, city, province, postal_code, radius_km } = c.req.query();
  const label = city ?? province ?? postal_code ?? "Tu ubicación";
  const centre =
    lat && lng ? { lat: Number(lat), lng: Number(lng) } : (knownPlaces[label] ?? knownPlaces.Madrid!);
  const places = around(centre, Number(radius_km ?? 15)).map(({ street, ...place }) => ({
    ...place,
    address: street,
    city: city ?? "",
    phone: `+34 910 100 10${place.id}`,
    mobile: "",
    website: "",
    opening_hours: place.kind === "hospital" ? "24/7" : "Mo-Fr 09:00-20:00",
    has_emergency: place.kind === "hospital",
    specialties: place.kind === "hospital" ? ["cardiology", "trauma", "general"] : ["general"],
    source: "OpenStreetMap",
  }));
  return {
    center: { ...centre, label },
    external: places.filter(({ kind }) => kind !== "pharmacy"),
    pharmacies: places.filter(({ kind }) => kind === "pharmacy"),
    google_enabled: false,
  };
}

export function placeRoutes(api: Api) {
  api.get("/api/localities", (c) => c.json({ localities: localities[c.req.query("province") ?? ""] ?? [] }));
  api.get("/api/specialist-search", (c) => c.json(nearbySearch(c)));

  api.post("/api/doctor-search", async (c) => {
    accountOf(c);
    const asked = await bodyOf(c, {
      specialty: "string",
      specialties: ["string"],
      city: "string",
      province: "string",
      latitude: "number",
      longitude: "number",
      radius_km: "number",
      limit: "number",
    });
    const place = asked.city ?? asked.province;
    const centre =
      asked.latitude && asked.longitude
        ? { lat: asked.latitude, lng: asked.longitude }
        : place
          ? (knownPlaces[place] ?? knownPlaces.Madrid!)
          : undefined;
    const inSpanish = (name: string) => translateSpecialty(name, "es");
    const wanted = (asked.specialties ?? [asked.specialty ?? []].flat()).map(inSpanish);

    const doctors = listingsOf(c.var).flatMap((listing) => {
      const specialty = inSpanish(listing.specialties[0]?.name ?? "");
      const distance_km = centre && kilometres(centre, { lat: listing.lat!, lng: listing.lng! });
      // A doctor who sees patients by video is near everybody.
      const isNear =
        !distance_km || distance_km <= (asked.radius_km ?? 15) || listing.modality !== "in_person";
      if (!isNear || (wanted.length > 0 && !wanted.includes(specialty))) return [];
      const { average_rating, total_reviews } = reviewsOf(c.var, listing);
      return {
        source: "telau",
        is_our_doctor: true,
        doctor_profile_id: listing.id,
        doctor_id: listing.id,
        place_type: "doctor",
        business_name: listing.clinic_name,
        first_name: listing.full_name.split(" ")[0],
        last_name: listing.full_name.split(" ").slice(1).join(" "),
        specialty,
        formatted_address: listing.address,
        phone_number: listing.phone,
        google_rating: average_rating,
        google_reviews_count: total_reviews,
        images: [],
        latitude: listing.lat,
        longitude: listing.lng,
        distance_km,
        availabilities: listing.availability_schedules.map(({ weekday }) => ({
          day_of_week: weekdays[weekday],
        })),
      };
    });
    const outside = (centre ? around(centre, asked.radius_km ?? 15) : [])
      .filter(({ kind }) => kind !== "pharmacy")
      .map(({ id, kind, name, street, lat, lng, distance_km }) => ({
        source: "openstreetmap",
        is_our_doctor: false,
        source_place_id: `place-${id}`,
        place_type: kind === "doctors" ? "doctor" : kind,
        is_clinic: kind !== "doctors",
        business_name: name,
        specialty: asked.specialty ?? "",
        formatted_address: street,
        phone_number: `+34 910 100 10${id}`,
        images: [],
        latitude: lat,
        longitude: lng,
        distance_km,
        availabilities: [],
      }));
    return c.json({
      results: [...doctors, ...outside].slice(0, asked.limit ?? 30),
      google_enabled: false,
      center_latitude: centre?.lat,
      center_longitude: centre?.lng,
    });
  });
}

const weekdays = ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"];
