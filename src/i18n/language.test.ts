import { beforeEach, expect, test, vi } from "vitest";
import { emergencyNumber, geolocateCountry, guessCountry } from "./country";
import { initialLanguage, isRtlLanguage, languageAutonym, localeOf } from "./language";

const DAY = 24 * 60 * 60 * 1000;
let stored: Map<string, string>;

beforeEach(() => {
  stored = new Map();
  vi.stubGlobal("localStorage", {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => stored.set(key, value),
    removeItem: (key: string) => stored.delete(key),
  });
});

function visitFrom(timeZone: string, languages: string[], rest = {}) {
  vi.stubEnv("TZ", timeZone);
  vi.stubGlobal("navigator", { languages, language: languages[0], ...rest });
}

test.each([
  // time zone, browser languages, chosen earlier → country, language, locale
  ["Europe/Madrid", ["es-ES"], undefined, "ES", "es", "es-ES"],
  ["America/Sao_Paulo", ["pt-BR", "en"], undefined, "BR", "pt", "pt-BR"],
  ["Asia/Jerusalem", ["iw-IL"], undefined, "IL", "he", "he-IL"],
  ["Africa/Casablanca", ["tlh"], undefined, "MA", "ar", "ar-MA"],
  ["America/Mexico_City", ["es-419"], undefined, "MX", "es", "es"],
  ["Pacific/Fiji", ["en-FJ"], undefined, "FJ", "en", "en-FJ"],
  ["Pacific/Fiji", ["tlh"], undefined, "", "es", "es"],
  ["Europe/Madrid", ["es-ES"], "EN-us", "ES", "en", "en-ES"],
  ["Europe/Madrid", ["es-ES"], "tl", "ES", "fil", "fil-ES"],
  ["Europe/Madrid", ["fr-FR"], "klingon", "ES", "fr", "fr-FR"],
])("a visitor from %s with %j, earlier choice %j", (zone, languages, chosen, country, language, locale) => {
  visitFrom(zone, languages);
  if (chosen) stored.set("vostrel_lang", chosen);
  const choice = initialLanguage(guessCountry());
  expect([guessCountry(), choice.language, localeOf(choice, country)]).toEqual([country, language, locale]);
});

test("a country found by position counts for a week, then the position is asked again", async () => {
  const fetched = vi.fn(async () => Response.json({ address: { country_code: "pt" } }));
  vi.stubGlobal("fetch", fetched);
  let permission = "granted";
  visitFrom("Europe/Madrid", ["es-ES"], {
    permissions: { query: async () => ({ state: permission }) },
    geolocation: {
      getCurrentPosition: (found: (position: unknown) => void) =>
        found({ coords: { latitude: 38.7, longitude: -9.1 } }),
    },
  });

  stored.set("vostrel_country_geo", JSON.stringify({ country: "FR", ts: Date.now() - 6 * DAY }));
  expect([guessCountry(), await geolocateCountry()]).toEqual(["FR", ""]);
  stored.set("vostrel_country_geo", JSON.stringify({ country: "FR", ts: Date.now() - 8 * DAY }));
  permission = "prompt";
  expect([guessCountry(), await geolocateCountry()]).toEqual(["ES", ""]);
  expect(fetched).not.toHaveBeenCalled();

  permission = "granted";
  expect([await geolocateCountry(), guessCountry()]).toEqual(["PT", "PT"]);
});

test("emergency numbers are texts, 112 where none is known", () => {
  expect(["fr", "AU", "ES", "", "XX", undefined].map(emergencyNumber)).toEqual([
    "15",
    "000",
    "112",
    "112",
    "112",
    "112",
  ]);
});

test("languages carry their own names and know their direction", () => {
  expect(["es", "en", "fr", "ar", "gl", "ka", "tr", "zz"].map(languageAutonym)).toEqual([
    "Español",
    "English",
    "Français",
    "العربية",
    "Galego",
    "ქართული",
    "Türkçe",
    "ZZ",
  ]);
  expect(["ar", "iw", "ur", "es"].map(isRtlLanguage)).toEqual([true, true, true, false]);
});
