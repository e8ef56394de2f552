import { safeWebAddress } from "@/core/addresses";
import type { MapsLinkPreview } from "@/doctor/profile/practice";
import { refuse } from "../../api";
import { demoMapPlace } from "../../demo/doctorProfiles";

/** No map service is asked: a long link tells name and point itself, a short one leads to one made-up place. */
export function placeBehind(link: string | undefined): MapsLinkPreview {
  const maps_url = safeWebAddress(link);
  const url = maps_url ? new URL(maps_url) : undefined;
  if (!url || !/(^|\.)(google(\.[a-z]{2,3}){1,2}|goo\.gl|share\.google)$/.test(url.hostname)) {
    refuse(422, "Ese enlace no es de Google Maps.");
  }
  const [, name, lat, lng] = /\/place\/([^/]+)\/@(-?\d+\.?\d*),(-?\d+\.?\d*)/.exec(url.pathname) ?? [];
  if (!name) return { ...demoMapPlace, maps_url };
  return { name: new URLSearchParams(`n=${name}`).get("n")!, lat: Number(lat), lng: Number(lng), maps_url };
}
