import { HOSTS } from "@/core/settings";

/** Listings often leave the scheme out. */
export const ensureScheme = (address: string) =>
  /^https?:\/\//i.test(address) ? address : `https://${address}`;

/** An address as people say it. */
export const displayUrl = (address: string) =>
  address
    .replace(/^https?:\/\//i, "")
    .replace(/^www\./i, "")
    .replace(/\/$/, "");

export const mapsSearchUrl = (text: string) =>
  `${HOSTS.googlePages}/maps/search/?api=1&query=${encodeURIComponent(text)}`;

/** Photos of Google's places come through the backend, which holds the key. */
export const googlePhotoUrl = (apiUrl: string, name: string, width: number) =>
  `${apiUrl}/api/doctor-search/photo?name=${encodeURIComponent(name)}&w=${width}`;
