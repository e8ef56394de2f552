/*
 * Lists and records blood pressure, glucose and weight for a person. Demonstration values and
 * posted ones both pass through readingOf, which adds the id, the unit and the text to show. The
 * list from readingsOf is kept newest first, and the routes rely on that order when they pick the
 * latest reading of a kind.
 */
import type { HealthReading, HealthReadings } from "@/health/readings";
import { type Api, bodyOf, countOf, formOf, patientOf, refuse, type Wire } from "../../api";
import { DAY } from "../../clock";
import { demoReadingsOf } from "../../demo/readings";
import { kept } from "../../kept";
import type { Person } from "../../people";
import type { Services } from "../../services";
import { oneOf } from "../../shapes";

type Kind = "blood_pressure" | "glucose" | "weight";

export interface Reading {
  id: number;
  kind: Kind;
  value1: number;
  /**
   * Null when the measurement is a single number; readingOf chooses the form of the display by it.
   */
  value2: number | null;
  unit: string;
  display: string;
  measured_at: string;
  source: "app" | "kiosk" | "voice";
}

const units: Record<Kind, string> = { blood_pressure: "mmHg", glucose: "mg/dL", weight: "kg" };

/** What a person measured at home, newest first. */
export const readingsOf = kept((services, person: Person): Reading[] =>
  demoReadingsOf(services.clock, person.id)
    .map((measured) => readingOf(services, measured))
    .sort((one, other) => other.measured_at.localeCompare(one.measured_at)),
);

type Measured = Pick<Reading, "kind" | "value1" | "value2" | "source" | "measured_at">;

/**
 * A weight of 68.5 with a null second value is shown as "68,5 kg", with a decimal comma; 128 and
 * 79 become "128/79 mmHg".
 */
function readingOf({ ids }: Services, measured: Measured): Reading {
  const { kind, value1, value2 } = measured;
  return {
    ...measured,
    id: ids.next(),
    unit: units[kind],
    display: `${value2 === null ? String(value1).replace(".", ",") : `${value1}/${value2}`} ${units[kind]}`,
  };
}

/**
 * Both limits are still accepted: a weight of 2 or of 400 passes. For blood pressure they apply to
 * the first value.
 */
const possible: Record<Kind, [low: number, high: number]> = {
  blood_pressure: [50, 280],
  glucose: [20, 700],
  weight: [2, 400],
};

export function readingRoutes(api: Api) {
  api.get("/api/health/readings", (c) => {
    const since = c.var.clock.ago(countOf(c, "days", { usual: 60, most: 36_500 }) * DAY);
    const items = readingsOf(c.var, patientOf(c)).filter(({ measured_at }) => measured_at >= since);
    // Later entries overwrite earlier ones in fromEntries, so the list is turned round to let the
    // newest of a kind win. It is copied first because `reverse` works in place and `items` is
    // sent newest first.
    const latest = Object.fromEntries([...items].reverse().map((item) => [item.kind, item]));
    return c.json({ latest, items } satisfies Wire<HealthReadings>);
  });
  api.post("/api/health/readings", async (c) => {
    const person = patientOf(c);
    const {
      kind,
      value1,
      value2 = null,
    } = await bodyOf(c, {
      kind: oneOf("blood_pressure", "glucose", "weight"),
      value1: "number",
      value2: "number",
    });
    if (!kind || value1 === undefined) refuse(422, "Escribe el valor medido.");
    const [low, high] = possible[kind];
    // Blood pressure also needs a second value, above zero and below the first: 120/80 passes,
    // while 80/120 or 120 alone is refused.
    if (value1 < low || value1 > high || (kind === "blood_pressure" && !(value2 && value2 < value1))) {
      refuse(422, "Ese valor no parece posible. Revísalo.");
    }
    const measured = readingOf(c.var, {
      kind,
      value1,
      value2,
      source: "app",
      measured_at: c.var.clock.stamp(),
    });
    // Put at the front to keep the list newest first without sorting it again.
    readingsOf(c.var, person).unshift(measured);
    return c.json(measured satisfies Wire<HealthReading>, 201);
  });
  api.post("/api/health/readings/photo", async (c) => {
    patientOf(c);
    const form = await formOf(c);
    if (form.files("file").length === 0) refuse(422, "No has adjuntado ninguna foto.");
    const kind = form.text("kind");
    // This backend reads no pictures: it always sees the same display.
    if (kind === "blood_pressure") return c.json({ value1: 128, value2: 79 });
    return c.json({ value1: kind === "glucose" ? 104 : 68.5 });
  });
}
