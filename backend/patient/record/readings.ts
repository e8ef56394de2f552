import { type Api, bodyOf, filesOf, patientOf, refuse } from "../../api";
import { DEMO_IDS } from "../../demoPeople";
import { demoPatientOf } from "../../doctor/workspace/demoPatients";
import { kept } from "../../kept";
import type { Person } from "../../people";

type Kind = "blood_pressure" | "glucose" | "weight";

export interface Reading {
  id: number;
  kind: Kind;
  value1: number;
  value2: number | null;
  unit: string;
  display: string;
  measured_at: string;
  source: "app" | "kiosk" | "voice";
}

const units: Record<Kind, string> = { blood_pressure: "mmHg", glucose: "mg/dL", weight: "kg" };

/** What a person measured at home, newest first. */
export const readingsOf = kept((person: Person): Reading[] =>
  (demoReadings[person.id] ?? demoPatientOf(person.id)?.readings ?? [])
    .flatMap(series)
    .sort((one, other) => other.measured_at.localeCompare(one.measured_at)),
);

export type Series = [kind: Kind, count: number, value1: number, value2?: number];

const demoReadings: Record<string, Series[]> = {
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

let lastId = 2000;

function reading(kind: Kind, value1: number, value2: number | null, hoursAgo = 0): Reading {
  return {
    id: ++lastId,
    kind,
    value1,
    value2,
    unit: units[kind],
    display: `${value2 === null ? String(value1).replace(".", ",") : `${value1}/${value2}`} ${units[kind]}`,
    measured_at: new Date(Date.now() - hoursAgo * 3_600_000).toISOString(),
    source: hoursAgo === 0 ? "app" : (["app", "app", "kiosk", "voice"] as const)[lastId % 4]!,
  };
}

/** Values that swing around a middle, always the same ones, over the last 80 days. */
function series([kind, count, value1, value2]: Series): Reading[] {
  return Array.from({ length: count }, (_, place) => {
    const swing = Math.sin(place * 2.4) + Math.sin(place * 0.7) / 2;
    const first =
      kind === "weight" ? Math.round((value1 + swing * 0.6) * 10) / 10 : Math.round(value1 + swing * 9);
    const second = value2 === undefined ? null : Math.round(value2 + swing * 5);
    return reading(kind, first, second, 3 + value1 / 20 + (place * 80 * 24) / count);
  });
}

const possible: Record<Kind, [low: number, high: number]> = {
  blood_pressure: [50, 280],
  glucose: [20, 700],
  weight: [2, 400],
};

export function readingRoutes(api: Api) {
  api.get("/api/health/readings", (c) => {
    const since = new Date(Date.now() - Number(c.req.query("days") ?? 60) * 86_400_000).toISOString();
    const items = readingsOf(patientOf(c)).filter(({ measured_at }) => measured_at >= since);
    const latest = Object.fromEntries([...items].reverse().map((item) => [item.kind, item]));
    return c.json({ latest, items });
  });
  api.post("/api/health/readings", async (c) => {
    const person = patientOf(c);
    const { kind, value1, value2 = null } = await bodyOf<Reading>(c);
    if (!kind || !(kind in units) || typeof value1 !== "number") refuse(422, "Escribe el valor medido.");
    const [low, high] = possible[kind];
    if (value1 < low || value1 > high || (kind === "blood_pressure" && !(value2 && value2 < value1))) {
      refuse(422, "Ese valor no parece posible. Revísalo.");
    }
    const measured = reading(kind, value1, value2);
    readingsOf(person).unshift(measured);
    return c.json(measured, 201);
  });
  api.post("/api/health/readings/photo", async (c) => {
    patientOf(c);
    if ((await filesOf(c, "file")).length === 0) refuse(422, "No has adjuntado ninguna foto.");
    const { kind } = await c.req.parseBody();
    // This backend reads no pictures: it always sees the same display.
    if (kind === "blood_pressure") return c.json({ value1: 128, value2: 79 });
    return c.json({ value1: kind === "glucose" ? 104 : 68.5 });
  });
}
