import { translateSpecialty } from "@/i18n/catalogTranslations";
import { outsideDoctorsOf } from "../backoffice/outsideDoctors";
import { knownPlaces, type Point, postalAreas, surroundings } from "../demo/places";
import type { Services } from "../services";

export function kilometres(one: Point, other: Point): number {
  const north = (one.lat - other.lat) * 111.2;
  const east = (one.lng - other.lng) * 111.2 * Math.cos((one.lat * Math.PI) / 180);
  return Math.round(Math.hypot(north, east) * 100) / 100;
}

interface Where {
  lat?: number;
  lng?: number;
  postal_code?: string;
  city?: string;
  province?: string;
}

/** The middle of what was asked for; nothing when no place was named. */
export function centreOf({
  lat,
  lng,
  postal_code,
  city,
  province,
}: Where): (Point & { label: string }) | undefined {
  if (lat !== undefined && lng !== undefined) return { lat, lng, label: "Tu ubicación" };
  const label = postal_code ?? city ?? province;
  if (!label) return undefined;
  const names = (postalAreas[label.slice(0, 2)] ?? label).toLowerCase();
  const known = Object.entries(knownPlaces).find(([name]) => names.includes(name.toLowerCase()));
  return { ...(known?.[1] ?? knownPlaces.Madrid!), label };
}

/** With their distances, the nearest first. Without a centre, all of them. */
function within<Place extends Point>(places: Place[], centre: Point | undefined, radius: number) {
  return places
    .map((place) => ({ ...place, distance_km: centre && kilometres(centre, place) }))
    .filter(({ distance_km = 0 }) => distance_km <= radius)
    .sort((one, other) => (one.distance_km ?? 0) - (other.distance_km ?? 0));
}

export function centresAround(centre: Point, radius: number) {
  const places = surroundings.map(({ north, east, ...place }, index) => ({
    ...place,
    id: `place-${index + 1}`,
    phone: `+34 910 100 10${index + 1}`,
    lat: centre.lat + north,
    lng: centre.lng + east,
  }));
  return within(places, centre, radius);
}

/** The back office's doctors that have a place on the map, and one of these specialties if any is wanted. */
export function outsideDoctorsAround(
  services: Services,
  centre: Point | undefined,
  radius: number,
  wanted: readonly string[],
) {
  const located = outsideDoctorsOf(services).flatMap(({ id, latitude: lat, longitude: lng, ...doctor }) =>
    lat !== null && lng !== null && practises(doctor.specialty, wanted)
      ? { ...doctor, id: `outside-${id}`, lat, lng }
      : [],
  );
  return within(located, centre, radius);
}

const tellingWords = (specialty: string) =>
  (
    translateSpecialty(specialty.replace("Medicina General", "Medicina Familiar"), "es")
      .toLowerCase()
      .match(/\p{L}{4,}/gu) ?? []
  ).filter((word) => word !== "medicina" && word !== "cirugía");

/** The catalogs word a specialty differently: "Ortopedia y Traumatología", "Cirugía Ortopédica y Traumatología". */
export const practises = (specialty: string, wanted: readonly string[]) =>
  wanted.length === 0 || wanted.flatMap(tellingWords).some((word) => tellingWords(specialty).includes(word));
