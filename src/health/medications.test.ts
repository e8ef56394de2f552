import { expect, test } from "vitest";
import spanish from "@/i18n/catalogs/es.json";
import { translateWith } from "@/i18n/lookup";
import { scheduleText } from "./medications";

test.each<[Parameters<typeof scheduleText>[0], string]>([
  [{ frequency: "Solo los lunes", time_of_day: "09:00" }, "Solo los lunes · 09:00"],
  [
    { frequency: "1 vez al día", moments: ["acostarse", "desayuno"], time_of_day: "10:00" },
    "1 vez al día · Desayuno · Al acostarse",
  ],
  [{ moments: [], times_suggested: ["08:00", "20:00"] }, "08:00, 20:00"],
  [{}, ""],
])("%j is taken %j", (medication, text) => {
  expect(scheduleText(medication, translateWith([spanish]))).toBe(text);
});
