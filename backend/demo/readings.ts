import { demoPatientOf, type Series } from "./patients";
import { DEMO_IDS } from "./people";

const readings: Record<string, Series[]> = {
  [DEMO_IDS.patient]: [
    ["weight", 6, 62],
    ["blood_pressure", 8, 116, 74],
  ],
  [DEMO_IDS.father]: [
    ["blood_pressure", 30, 147, 84],
    ["glucose", 22, 141],
    ["weight", 8, 79],
  ],
  [DEMO_IDS.mother]: [["blood_pressure", 10, 128, 76]],
};

const sources = ["app", "app", "kiosk", "voice"] as const;

/** Values that swing around a middle, always the same ones, over the last 80 days. */
function series([kind, count, value1, value2]: Series) {
  return Array.from({ length: count }, (_, place) => {
    const swing = Math.sin(place * 2.4) + Math.sin(place * 0.7) / 2;
    const first =
      kind === "weight" ? Math.round((value1 + swing * 0.6) * 10) / 10 : Math.round(value1 + swing * 9);
    const second = value2 === undefined ? null : Math.round(value2 + swing * 5);
    return {
      kind,
      value1: first,
      value2: second,
      source: sources[place % 4]!,
      hoursAgo: 3 + value1 / 20 + (place * 80 * 24) / count,
    };
  });
}

export const demoReadingsOf = (id: string) =>
  (readings[id] ?? demoPatientOf(id)?.readings ?? []).flatMap(series);
