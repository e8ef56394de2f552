/*
 * Expands prescription shorthand with the real Spanish catalogue, so rewording an entry there can
 * fail these rows.
 */
import { expect, test } from "vitest";
import spanish from "@/i18n/catalogs/es.json";
import { translateWith } from "@/i18n/lookup";
import { expandDoseText } from "./doseText";

// The last two rows stay unchanged: an interval has at most two digits, and no letter, accented or
// not, may touch a match.
test.each([
  ["1 comp c/8h prn", "1 comp cada 8 horas si lo necesita"],
  ["q8h, Cada 12 hrs.", "cada 8 horas, cada 12 horas"],
  ["q.d. a.c.", "1 vez al día antes de las comidas"],
  ["BID o b.i.d", "2 veces al día o 2 veces al día"],
  ["qhs", "al acostarse"],
  ["cada 100 horas", "cada 100 horas"],
  ["acúfenos, ñac, cada 8 horarios", "acúfenos, ñac, cada 8 horarios"],
])("%s reads as %s", (written, read) => {
  expect(expandDoseText(written, translateWith([spanish]))).toBe(read);
});
