/*
 * Checks which of today's doses are still asked for, which comes next and how they are counted, on
 * small medication objects and a fixed day.
 */
import { describe, expect, test } from "vitest";
import { dosesSummary, nextDueDose, pendingDoses, setDoseTaken } from "./doses";

/**
 * Without a zone the text is read as local time, so the rows hold in any time zone.
 */
const at = (time: string) => new Date(`2026-03-10T${time}:00`);
const dose = (time: string | undefined, taken = false) => ({ time, taken });
const skipped = { doses: [dose("08:00"), dose("14:00", true), dose("20:00")] };
const morning = { doses: [dose("08:00"), dose("09:00")] };

describe("doses of today", () => {
  test("one left out before a taken one is not asked for again", () => {
    expect(pendingDoses(skipped)).toEqual([dose("20:00")]);
  });

  // At 08:30 the 09:00 dose already counts as due, and wins over the one from 08:00.
  test.each([
    ["within the hour", skipped, "19:10", "20:00"],
    ["none due yet: the first to come", skipped, "18:00", "20:00"],
    ["two due: the last of them", morning, "08:30", "09:00"],
    ["all taken", { doses: [dose("08:00", true)] }, "09:00", undefined],
  ])("next dose, %s", (_, medication, now, time) => {
    expect(nextDueDose(medication, at(now))?.time).toBe(time);
  });

  test("marking the only, untimed dose takes the medicine for today", () => {
    const taken = setDoseTaken({ taken_today: false }, undefined, true);
    expect(taken).toMatchObject({ taken_today: true, doses_taken: 1, doses_total: 1 });
    // The marked medicine gives 1 of 1, `skipped` 1 of 3, and the one taken as needed adds
    // nothing: 2 of 4.
    expect(dosesSummary([taken, skipped, { as_needed: true }])).toEqual({ taken: 2, total: 4 });
  });
});
