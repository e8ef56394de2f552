import type { MapPosition } from "@/ui/map/MapView";

/** Records hold coordinates as numbers or as texts. */
export type Coordinate = number | string | null | undefined;

/** Under both pairs of names, since the owners' records differ. */
export interface ReportedPoint {
  latitude: number;
  longitude: number;
  lat: number;
  lng: number;
}

/** Nothing unless both can be read. */
export function positionOf(latitude: Coordinate, longitude: Coordinate): MapPosition | undefined {
  const north = Number.parseFloat(String(latitude));
  const east = Number.parseFloat(String(longitude));
  return Number.isFinite(north) && Number.isFinite(east) ? [north, east] : undefined;
}

export function reportedPoint([north, east]: MapPosition): ReportedPoint {
  const [lat, lng] = [Number(north.toFixed(6)), Number(east.toFixed(6))];
  return { latitude: lat, longitude: lng, lat, lng };
}

/** Where a map without a pin looks: Madrid, Mexico City, or Bogotá. */
export function defaultCentre(country = ""): MapPosition {
  if (/españa|spain/i.test(country)) return [40.4168, -3.7038];
  if (/m[ée]xico/i.test(country)) return [19.4326, -99.1332];
  return [4.711, -74.0721];
}
