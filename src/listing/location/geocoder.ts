import { requestList } from "@/core/request";
import { HOSTS } from "@/core/settings";
import type { MapPosition } from "@/ui/map/MapView";
import { positionOf } from "./points";

export interface PracticeAddress {
  address?: string;
  city?: string;
  country?: string;
}

export interface FoundPlace {
  position: MapPosition;
  /** Tells how exact it is. */
  notice: string;
}

const listed = (...parts: (string | undefined)[]) =>
  parts
    .map((part) => part?.trim())
    .filter(Boolean)
    .join(", ");

/** What is looked up. A country alone is not: its middle is nobody's practice. */
export function addressText({ address, city, country }: PracticeAddress): string {
  const place = listed(address, city);
  return place && listed(place, country);
}

async function lookUp(q: string, signal: AbortSignal): Promise<MapPosition | undefined> {
  const [first] = await requestList<{ lat?: string; lon?: string }>(
    { apiUrl: HOSTS.geocoding, authHeaders: {}, signal },
    "/search",
    { query: { format: "json", q, limit: 1 }, headers: { "Accept-Language": "es" } },
  );
  return positionOf(first?.lat, first?.lon);
}

/** Finds the address, or at least its city. */
export async function geocode(place: PracticeAddress, signal: AbortSignal): Promise<FoundPlace | undefined> {
  const { address, city, country } = place;
  const exact = await lookUp(addressText(place), signal);
  if (exact) return { position: exact, notice: `Ubicación aproximada: ${city || address || country}` };
  const inCity = city?.trim() ? await lookUp(addressText({ city, country }), signal) : undefined;
  return inCity && { position: inCity, notice: `Ubicado en ciudad: ${city}` };
}
