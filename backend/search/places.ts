import { translateSpecialty } from "@/i18n/catalogTranslations";
import { type Api, type Ask, accountOf, bodyOf } from "../api";
import { listingsOf } from "../doctor/profile/listings";
import { reviewsOf } from "./reviews";

interface Point {
  lat: number;
  lng: number;
}

/** This backend knows few places; any other one lies where Madrid does. */
const knownPlaces: Record<string, Point> = {
  Madrid: { lat: 40.4168, lng: -3.7038 },
  Barcelona: { lat: 41.3874, lng: 2.1686 },
  Valencia: { lat: 39.4699, lng: -0.3763 },
  Sevilla: { lat: 37.3891, lng: -5.9845 },
  Bilbao: { lat: 43.263, lng: -2.935 },
};

const localities: Record<string, string[]> = {
  Madrid: ["Alcalá de Henares", "Alcobendas", "Getafe", "Leganés", "Madrid", "Móstoles"],
  Barcelona: ["Badalona", "Barcelona", "Sabadell", "Terrassa"],
  Valencia: ["Gandía", "Sagunto", "Torrent", "Valencia"],
  Sevilla: ["Dos Hermanas", "Écija", "Sevilla", "Utrera"],
};

/** What stands around any place asked for. */
const surroundings = [
  {
    kind: "hospital",
    name: "Hospital del Norte",
    north: 0.012,
    east: 0.008,
    street: "Avenida del Hospital 1",
  },
  { kind: "hospital", name: "Hospital Santa Clara", north: -0.021, east: 0.013, street: "Ronda Sur 40" },
  { kind: "clinic", name: "Centro de Salud La Plaza", north: 0.004, east: -0.003, street: "Plaza Mayor 5" },
  { kind: "clinic", name: "Clínica Arganda", north: -0.007, east: -0.011, street: "Calle del Sol 18" },
  { kind: "doctors", name: "Consultas Médicas Olmo", north: 0.016, east: -0.014, street: "Calle del Olmo 7" },
  { kind: "pharmacy", name: "Farmacia Central", north: 0.002, east: 0.001, street: "Calle Real 2" },
  {
    kind: "pharmacy",
    name: "Farmacia del Parque",
    north: -0.005,
    east: 0.006,
    street: "Paseo del Parque 11",
  },
];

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

interface DoctorSearch {
  specialty: string | null;
  specialties: string[] | null;
  city: string | null;
  province: string | null;
  latitude: number | null;
  longitude: number | null;
  radius_km: number;
  limit: number;
}

export function placeRoutes(api: Api) {
  api.get("/api/localities", (c) => c.json({ localities: localities[c.req.query("province") ?? ""] ?? [] }));
  api.get("/api/specialist-search", (c) => c.json(nearbySearch(c)));

  api.post("/api/doctor-search", async (c) => {
    accountOf(c);
    const asked = await bodyOf<DoctorSearch>(c);
    const place = asked.city ?? asked.province;
    const centre =
      asked.latitude && asked.longitude
        ? { lat: asked.latitude, lng: asked.longitude }
        : place
          ? (knownPlaces[place] ?? knownPlaces.Madrid!)
          : undefined;
    const inSpanish = (name: string) => translateSpecialty(name, "es");
    const wanted = (asked.specialties ?? [asked.specialty ?? []].flat()).map(inSpanish);

    const doctors = listingsOf(c.var.people).flatMap((listing) => {
      const specialty = inSpanish(listing.specialties[0]?.name ?? "");
      const distance_km = centre && kilometres(centre, { lat: listing.lat!, lng: listing.lng! });
      // A doctor who sees patients by video is near everybody.
      const isNear =
        !distance_km || distance_km <= (asked.radius_km ?? 15) || listing.modality !== "in_person";
      if (!isNear || (wanted.length > 0 && !wanted.includes(specialty))) return [];
      const { average_rating, total_reviews } = reviewsOf(c.var.people, listing);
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
