import type { RecordId } from "@/core/ids";
import { type BackendAccess, listOf, requestJson } from "@/core/request";

export interface HealthReading {
  id: RecordId;
  kind: string;
  value1: number;
  /** The diastolic value of a blood pressure. */
  value2?: number;
  display: string;
  unit?: string;
  measured_at?: string;
  source?: string;
}

export interface HealthReadings {
  items?: HealthReading[];
  latest?: Record<string, HealthReading | undefined>;
}

/** Lowest and highest value, such as "118–142 / 70–91" for a blood pressure. */
export function rangeOf(readings: readonly HealthReading[], locale: string): string {
  const span = (values: number[]) =>
    [Math.min(...values), Math.max(...values)].map((value) => value.toLocaleString(locale)).join("–");
  const second = readings.flatMap(({ kind, value2 }) => (kind === "blood_pressure" ? (value2 ?? []) : []));
  const first = span(readings.map(({ value1 }) => value1));
  return second.length > 0 ? `${first} / ${span(second)}` : first;
}

/** The readings of so many days, newest first, and the latest one of each kind. */
export async function getReadings(access: BackendAccess, days: number): Promise<Required<HealthReadings>> {
  const { items, latest = {} } = await requestJson<HealthReadings>(access, "/api/health/readings", {
    query: { days },
  });
  return { items: listOf(items), latest };
}
