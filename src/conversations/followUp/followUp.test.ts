import { expect, test } from "vitest";
import spanish from "@/i18n/catalogs/es.json";
import { translateWith } from "@/i18n/lookup";
import { chartOf } from "./chart";
import { adherenceText, adherenceTone, doseStateLabel, relativeDay } from "./followUp";

const t = translateWith([spanish]);

test("adherence is good from 80 and low under 50", () => {
  expect([undefined, 80, 79, 50, 49, 0].map(adherenceTone)).toEqual([
    "neutral",
    "success",
    "warning",
    "warning",
    "danger",
    "danger",
  ]);
});

test.each([
  [undefined, "ninguno en 30 días"],
  ["2026-03-10T13:00:00Z", "hoy"],
  ["2026-03-09T12:01:00Z", "hoy"],
  ["2026-03-09T11:00:00Z", "ayer"],
  ["2026-03-05T12:00:00Z", "hace 5 días"],
])("a reading of %s was taken %s", (moment, words) => {
  expect(relativeDay(moment, t, Date.parse("2026-03-10T12:00:00Z"))).toBe(words);
});

test("a partial day counts its doses only where there are several", () => {
  const medication = { id: 1, name: "A", days: { a: "partial" as const }, counts: { a: 1 } };
  expect(doseStateLabel({ ...medication, doses: 2 }, "a", t)).toBe("Algunas tomas (1 de 2)");
  expect(doseStateLabel({ ...medication, doses: 1 }, "a", t)).toBe("Algunas tomas");
  expect(doseStateLabel(medication, "b", t)).toBe("Aún no la tomaba");
});

const reading = (kind: string, day: number | undefined, value1: number, value2?: number) => ({
  id: 1,
  kind,
  value1,
  value2,
  display: "",
  measured_at: day ? `2026-03-0${day}T08:00:00Z` : undefined,
});

test("a chart spreads its readings over the canvas, oldest first", () => {
  const readings = [
    reading("blood_pressure", 5, 200),
    reading("weight", 1, 70),
    reading("blood_pressure", 1, 150, 100),
  ];
  expect(chartOf("blood_pressure", readings)).toMatchObject({
    grid: [{ value: 95, y: 156 }, { value: 153 }, { value: 210, y: 12 }],
    first: [
      { x: 36, y: 87.1 },
      { x: 628, y: 24.5 },
    ],
    second: [{ x: 36, y: 149.7 }],
  });
  expect(chartOf("weight", [...readings, reading("weight", undefined, 71)])).toBeUndefined();
});

test("only zeros, all at one moment, still lie on the canvas", () => {
  const zero = reading("glucose", 1, 0);
  expect(chartOf("glucose", [zero, zero])?.first).toEqual([
    { x: 36, y: 156 },
    { x: 36, y: 156 },
  ]);
});

test.each([
  [{ pct: 0, taken: 0, expected: 7 }, "Medicación: 0 % (0 de 7 tomas en 7 días)"],
  [{ pct: 75 }, "Medicamento: 75 %"],
  [undefined, "Sin medicación"],
])("an adherence of %j reads %s", (adherence, text) => {
  expect(adherenceText({ name: "Ana", adherence }, t)).toBe(text);
});
