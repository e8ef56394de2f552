import { HOSTS } from "@/core/settings";
import { parseStored, readLocal, writeLocal } from "@/core/storage";
import { deviceTimeZone } from "@/core/timeZone";
import { EmergencyNumberTable, TimeZoneCountryTable } from "./countryTables";
import { browserLanguages } from "./language";

const COUNTRY_KEY = "vostrel_country_geo";
const COUNTRY_CODE = /^[A-Z]{2}$/;
const COUNTRY_LIFETIME = 7 * 24 * 60 * 60 * 1000;

/** The country in a language tag ("MX" in "es-MX"), or the empty text. */
function regionSubtag(tag: string): string {
  const [, ...subtags] = tag.replace("_", "-").split("-");
  return subtags.find((subtag) => /^[a-z]{2}$/i.test(subtag))?.toUpperCase() ?? "";
}

/** The country found by position during the last days, or the empty text. */
function storedCountry(): string {
  const { country = "", ts = 0 } =
    parseStored<{ country?: string; ts?: number }>(readLocal(COUNTRY_KEY)) ?? {};
  return COUNTRY_CODE.test(country) && Date.now() - ts < COUNTRY_LIFETIME ? country : "";
}

/** The user's country as far as it can be told without asking anybody, or the empty text. */
export function guessCountry(): string {
  return (
    storedCountry() ||
    TimeZoneCountryTable.get(deviceTimeZone()) ||
    browserLanguages().map(regionSubtag).find(Boolean) ||
    ""
  );
}

/**
 * The country of the device's position, or the empty text. The user is never asked for permission, and a
 * country found in the last days is not looked up again.
 */
export async function geolocateCountry(): Promise<string> {
  if (storedCountry()) return "";
  try {
    const permission = await navigator.permissions.query({ name: "geolocation" });
    if (permission.state !== "granted") return "";
    const { coords } = await new Promise<GeolocationPosition>((resolve, reject) => {
      navigator.geolocation.getCurrentPosition(resolve, reject, { timeout: 6000, maximumAge: 86_400_000 });
    });
    const place = new URLSearchParams({
      format: "json",
      zoom: "3",
      lat: String(coords.latitude),
      lon: String(coords.longitude),
    });
    const answer = await fetch(`${HOSTS.geocoding}/reverse?${place}`, {
      headers: { Accept: "application/json" },
    });
    const country = String((await answer.json()).address.country_code).toUpperCase();
    if (!COUNTRY_CODE.test(country)) return "";
    writeLocal(COUNTRY_KEY, JSON.stringify({ country, ts: Date.now() }));
    return country;
  } catch {
    return "";
  }
}

/** The telephone number for emergencies in a country; 112 where we know no other. */
export function emergencyNumber(country: string | undefined): string {
  return EmergencyNumberTable.get((country ?? "").toUpperCase()) ?? "112";
}
