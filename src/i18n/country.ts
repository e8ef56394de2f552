import { parseStored, readLocal } from "@/core/storage";
import { EmergencyNumberTable, TimeZoneCountryTable } from "./countryTables";
import { browserLanguages } from "./language";

const COUNTRY_KEY = "vostrel_country_geo";
const COUNTRY_LIFETIME = 7 * 24 * 60 * 60 * 1000;

/** The country in a language tag ("MX" in "es-MX"), or the empty text. */
export function regionSubtag(tag: string): string {
  const [, ...subtags] = tag.replace("_", "-").split("-");
  return subtags.find((subtag) => /^[a-z]{2}$/i.test(subtag))?.toUpperCase() ?? "";
}

/** The country found by position during the last days, or the empty text. */
function storedCountry(): string {
  const { country = "", ts = 0 } =
    parseStored<{ country?: string; ts?: number }>(readLocal(COUNTRY_KEY)) ?? {};
  return /^[A-Z]{2}$/.test(country) && Date.now() - ts < COUNTRY_LIFETIME ? country : "";
}

function timeZoneCountry(): string {
  try {
    return TimeZoneCountryTable.get(Intl.DateTimeFormat().resolvedOptions().timeZone) ?? "";
  } catch {
    return "";
  }
}

/** The user's country as far as it can be told without asking anybody, or the empty text. */
export function guessCountry(): string {
  return storedCountry() || timeZoneCountry() || browserLanguages().map(regionSubtag).find(Boolean) || "";
}

/** The telephone number for emergencies in a country; 112 where we know no other. */
export function emergencyNumber(country: string | undefined): string {
  return EmergencyNumberTable.get((country ?? "").toUpperCase()) ?? "112";
}
