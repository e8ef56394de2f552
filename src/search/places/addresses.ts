import { HOSTS } from "@/core/settings";
import type { MapPosition } from "@/ui/map/MapView";

/** Listings often leave the scheme out. */
export const ensureScheme = (address: string) =>
  /^https?:\/\//i.test(address) ? address : `https://${address}`;

/** An address as people say it. */
export const displayUrl = (address: string) =>
  address
    .replace(/^https?:\/\//i, "")
    .replace(/^www\./i, "")
    .replace(/\/$/, "");

export function directionsUrl(destination: MapPosition | string, origin?: MapPosition): string {
  const from = origin ? `&origin=${origin}` : "";
  return `${HOSTS.googlePages}/maps/dir/?api=1${from}&destination=${encodeURIComponent(String(destination))}`;
}

export const mapsSearchUrl = (text: string) =>
  `${HOSTS.googlePages}/maps/search/?api=1&query=${encodeURIComponent(text)}`;

/** Photos of Google's places come through the backend, which holds the key. */
export const googlePhotoUrl = (apiUrl: string, name: string, width: number) =>
  `${apiUrl}/api/doctor-search/photo?name=${encodeURIComponent(name)}&w=${width}`;

export function openOutside(address: string) {
  window.open(address, "_blank", "noopener,noreferrer");
}
