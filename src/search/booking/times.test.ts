import { expect, test } from "vitest";
import { slotsByDay, zoneChoices } from "./times";

// Madrid changes to summer time in the night to 29 March.
const slots = ["2026-03-28T22:30:00Z", "2026-03-29T22:30:00Z", "2026-03-29T03:00:00+02:00"].map((start) => ({
  start,
  modality: "video" as const,
}));

test.each([
  ["Europe/Madrid", { "2026-03-28": [0], "2026-03-30": [1], "2026-03-29": [2] }],
  ["America/Bogota", { "2026-03-28": [0, 2], "2026-03-29": [1] }],
])("free times fall on the days of the chosen zone: %s", (zone, days) => {
  const filed = [...slotsByDay(slots, zone)].map(([day, ofDay]) => [
    day,
    ofDay.map((slot) => slots.indexOf(slot as never)),
  ]);
  expect(Object.fromEntries(filed)).toEqual(days);
});

test("each zone is offered once, and one that can't be counted in is not", () => {
  const labels = (doctorZone: string) =>
    zoneChoices("America/Mexico_City", doctorZone, (key) => key).map(({ label }) => label);
  expect(labels("Europe/Paris").slice(0, 3)).toEqual([
    "book_timezone_browser · Mexico City",
    "book_timezone_doctor · Paris",
    "Europe/Madrid",
  ]);
  for (const zone of ["Europe/Paris", "America/Mexico_City", "Mars/Olympus"])
    expect(labels(zone)).toHaveLength(9);
});
