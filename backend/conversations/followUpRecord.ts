/*
 * Puts together a patient's follow-up from their profile, readings and medication. followUpOf
 * gathers the parts; dosesOf lays the doses out by day, and adherenceOf runs it again over its own
 * shorter period to get a percentage. Today's doses come from the medication itself, those of
 * earlier days from the demonstration.
 */
import type { DoseState, FollowedMedication, FollowUpRecord } from "@/conversations/followUpRecord";
import type { Wire } from "../api";
import { DAY, dayAfter } from "../clock";
import { pastDosesTaken } from "../demo/adherence";
import { kept } from "../kept";
import { medicationsOf } from "../patient/record/medications";
import { medicalProfileOf } from "../patient/record/profile";
import { readingsOf } from "../patient/record/readings";
import type { Person } from "../people";
import type { Services } from "../services";

/**
 * Fixed, so the percentage stays the same whether 30 or 366 days are shown.
 */
const ADHERENCE_DAYS = 7;

/** The made-up days count from it, so that none of them reads otherwise tomorrow. */
const firstDayOf = kept(({ clock }) => clock.today());
const daysBetween = (day: string, other: string) => Math.abs(Date.parse(day) - Date.parse(other)) / DAY;

/** A patient's doses and readings of the last days, as their doctors and a shared link show them. */
export function followUpOf(services: Services, person: Person, days: number) {
  const since = services.clock.ago(days * DAY);
  // The order of readingsOf is kept. For the latest of each kind the list is reversed, because a
  // later entry overwrites an earlier one: with newest first, the newest wins.
  const readings = readingsOf(services, person).filter(({ measured_at }) => measured_at >= since);
  return {
    name: person.fullName,
    chronic_conditions: medicalProfileOf(services, person).chronic_conditions || null,
    adherence: adherenceOf(services, person),
    latest: Object.fromEntries([...readings].reverse().map((reading) => [reading.kind, reading])),
    readings,
    medications: dosesOf(services, person, days),
  } satisfies Wire<FollowUpRecord>;
}

function dosesOf(services: Services, person: Person, period: number) {
  const today = services.clock.today();
  // Oldest first and today last, which the daysAgo below and adherenceOf both rely on.
  const dates = Array.from({ length: period }, (_, place) => dayAfter(today, place + 1 - period));
  const items = medicationsOf(services, person)
    .filter(({ as_needed }) => !as_needed)
    .map(({ id, medication_name, dosage, doses }) => {
      const days: Record<string, DoseState> = {};
      const counts: Record<string, number> = {};
      dates.forEach((date, place) => {
        const daysAgo = period - 1 - place;
        // The past is asked by its distance from the first day and not from today, so a date keeps
        // its result when the clock moves on.
        const taken =
          daysAgo === 0
            ? doses.filter((dose) => dose.taken).length
            : pastDosesTaken(
                person.id,
                medication_name,
                doses.length,
                daysBetween(firstDayOf(services), date),
              );
        days[date] = stateOf(taken, doses.length, daysAgo);
        // An undefined result counts as 0 here, so only the state "none" tells it from a day on
        // which nothing was taken.
        counts[date] = taken ?? 0;
      });
      // Doses without a time add nothing, rather than an empty place between commas.
      const time = doses.flatMap((dose) => dose.time ?? []).join(", ");
      return {
        id,
        name: medication_name,
        dosage,
        time,
        doses: doses.length,
        days,
        counts,
      } satisfies FollowedMedication;
    });
  return { dates, items };
}

/**
 * With two doses, 2 taken give "taken" and 1 gives "partial". None taken is "pending" today but
 * "missed" on an earlier day.
 */
function stateOf(taken: number | undefined, total: number, daysAgo: number): DoseState {
  if (taken === undefined) return "none";
  if (taken > 0) return taken === total ? "taken" : "partial";
  return daysAgo === 0 ? "pending" : "missed";
}

function adherenceOf(services: Services, person: Person) {
  const { dates, items } = dosesOf(services, person, ADHERENCE_DAYS);
  let taken = 0;
  let expected = 0;
  for (const { doses, days, counts } of items) {
    // Days in state "none" count on neither side, so they do not lower the percentage.
    for (const date of dates.filter((day) => days[day] !== "none")) {
      taken += counts[date]!;
      // What is still to be taken today has not been missed.
      expected += date === dates.at(-1) ? counts[date]! : doses;
    }
  }
  // With two doses a day, 11 of 12 taken on six past days and 1 so far today, it is 12 of 13, or
  // 92. When nothing was expected yet it is 100, which also avoids dividing by zero.
  const pct = expected > 0 ? Math.round((taken / expected) * 100) : 100;
  // Without regular medication there is nothing to measure, so the percentage is null and not 100.
  return { pct: items.length > 0 ? pct : null, taken, expected };
}
