import { expect, test } from "vitest";
import es from "@/i18n/catalogs/es.json";
import { translateWith } from "@/i18n/lookup";
import { ageOfFix } from "./whereabouts";

const NOW = Date.parse("2026-03-10T13:00:00Z");

test.each([
  [-30, /^ahora mismo$/],
  [59, /^ahora mismo$/],
  [90, /^hace 2 min$/],
  [3600, /^1\d mar, \d\d:\d\d$/],
])("a fix of %i seconds ago reads %s", (seconds, text) => {
  const fix = { lat: 0, lng: 0, at: new Date(NOW - seconds * 1000).toISOString() };
  expect(ageOfFix(fix, { t: translateWith([es]), locale: "es" }, NOW)).toMatch(text);
});
