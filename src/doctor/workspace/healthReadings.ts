import type { HealthReading } from "./patientRecord";

/** Lowest and highest value, such as "118–142 / 70–91" for a blood pressure. */
export function rangeOf(readings: readonly HealthReading[], locale: string): string {
  const span = (values: number[]) =>
    [Math.min(...values), Math.max(...values)].map((value) => value.toLocaleString(locale)).join("–");
  const second = readings.flatMap(({ kind, value2 }) => (kind === "blood_pressure" ? (value2 ?? []) : []));
  const first = span(readings.map(({ value1 }) => value1));
  return second.length > 0 ? `${first} / ${span(second)}` : first;
}
