import { type Clock, timeAfter } from "../clock";
import { hasDemoKiosk } from "./family";
import { demoPatientOf, type Series } from "./patients";
import { DEMO_IDS } from "./people";
import { daysAgoAt } from "./when";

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
/** Everybody measures within twenty minutes of these, after getting up. */
const from = { weight: "07:30", glucose: "07:40", blood_pressure: "08:00" };

/** Values that swing around a middle, always the same ones, over the last 80 days. */
function series(clock: Clock, id: string, [kind, count, value1, value2]: Series) {
  return Array.from({ length: count }, (_, place) => {
    const swing = Math.sin(place * 2.4) + Math.sin(place * 0.7) / 2;
    const first =
      kind === "weight" ? Math.round((value1 + swing * 0.6) * 10) / 10 : Math.round(value1 + swing * 9);
    const second = value2 === undefined ? null : Math.round(value2 + swing * 5);
    return {
      kind,
      value1: first,
      value2: second,
      source: hasDemoKiosk(id) ? sources[place % 4]! : ("app" as const),
      measured_at: daysAgoAt(
        clock,
        Math.floor((place * 80) / count),
        timeAfter(from[kind], (value1 + place * 7) % 20),
      ),
    };
  });
}

export const demoReadingsOf = (clock: Clock, id: string) =>
  (readings[id] ?? demoPatientOf(id)?.readings ?? []).flatMap((one) => series(clock, id, one));
