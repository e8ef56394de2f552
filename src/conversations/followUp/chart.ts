import type { HealthReading } from "@/health/readings";

export const CANVAS = { width: 640, height: 180, left: 36, right: 628, top: 12, bottom: 156 };

export interface ChartPoint {
  x: number;
  y: number;
}

const oneDecimal = (value: number) => Math.round(value * 10) / 10;

/** Where the readings of one kind lie on the canvas. Fewer than two dated ones make no chart. */
export function chartOf(kind: string, readings: readonly HealthReading[]) {
  const dated = readings
    .filter((reading) => reading.kind === kind)
    .map((reading) => ({ ...reading, time: Date.parse(reading.measured_at ?? "") }))
    .filter(({ time }) => !Number.isNaN(time))
    .sort((one, other) => one.time - other.time);
  const values = dated.flatMap(({ value1, value2 }) => [value1 ?? [], value2 ?? []].flat());
  if (dated.length < 2 || values.length === 0) return undefined;

  const from = dated[0]!.time;
  const until = dated.at(-1)!.time;
  const low = Math.min(...values) * 0.95;
  // Only zeros would leave no range to divide by.
  const high = Math.max(...values) * 1.05 || low + 1;
  const x = (time: number) =>
    oneDecimal(CANVAS.left + ((time - from) / Math.max(1, until - from)) * (CANVAS.right - CANVAS.left));
  const y = (value: number) =>
    oneDecimal(CANVAS.top + (1 - (value - low) / (high - low)) * (CANVAS.bottom - CANVAS.top));
  const line = (field: "value1" | "value2"): ChartPoint[] =>
    dated.flatMap(({ time, [field]: value }) =>
      value === undefined || value === null ? [] : [{ x: x(time), y: y(value) }],
    );

  return {
    from,
    until,
    grid: [...new Set([low, (low + high) / 2, high].map(Math.round))].map((value) => ({
      value,
      y: y(value),
    })),
    first: line("value1"),
    second: kind === "blood_pressure" ? line("value2") : [],
  };
}
