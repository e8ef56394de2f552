import { Globe } from "lucide-react";
import { Flag, flagLook } from "./Flag";
import type { FlagCountry } from "./phoneDialCodes";

// biome-ignore format: a table
const LANGUAGE_FLAG_COUNTRY = new Map<string | undefined, FlagCountry>([
  ["es", "ES"], ["en", "GB"], ["fr", "FR"], ["de", "DE"], ["it", "IT"], ["pt", "PT"], ["ca", "ES"],
  ["ar", "SA"], ["zh", "CN"], ["ru", "RU"], ["ja", "JP"], ["ko", "KR"], ["nl", "NL"], ["pl", "PL"],
  ["ro", "RO"], ["bg", "BG"], ["el", "GR"], ["tr", "TR"], ["uk", "UA"], ["hi", "IN"],
]);

export function LanguageFlag({ code, className = flagLook }: { code?: string; className?: string }) {
  const country = LANGUAGE_FLAG_COUNTRY.get(code);
  return country ? (
    <Flag country={country} className={className} />
  ) : (
    <Globe aria-hidden className={`${className} opacity-60`} />
  );
}
