/*
 * Works out when a doctor can be booked. For each day, sessionsOn turns weekly blocks and extra
 * hours into stretches of absolute time, and slotsOf steps through them visit by visit, leaving
 * out what is taken or past.
 */
import { holdsOn } from "@/listing/doctorListing";
import { instantAt, MINUTE, minutesOf } from "../clock";
import type { Exception, Listing, Modality } from "../doctor/profile/listings";

interface Period {
  start_at: string;
  end_at: string;
}

interface Agenda {
  listing: Listing;
  exceptions: readonly Exception[];
  booked: readonly Period[];
}

/** A stretch in which a doctor attends, in milliseconds; `length` is that of one visit. */
interface Session {
  from: number;
  until: number;
  length: number;
  modality: Modality;
}

/** The free times of a doctor on so many days, from now on, the earliest first. */
export function slotsOf(agenda: Agenda, from: string, days: number, now: Date) {
  const { listing, exceptions, booked } = agenda;
  const taken = [...booked, ...exceptions.filter(({ kind }) => kind === "unavailable")];
  // Keyed by start time, so sessions that offer the same instant share one slot.
  const slots = new Map<number, Modality>();

  for (let day = 0; day < days; day++) {
    // Noon UTC only stands for the calendar date; setUTCDate carries it over the end of a month.
    const date = new Date(`${from}T12:00:00Z`);
    date.setUTCDate(date.getUTCDate() + day);
    for (const { from, until, length, modality } of sessionsOn(date, agenda)) {
      for (let at = from; at + length <= until; at += length + listing.appointment_buffer_minutes * MINUTE) {
        // Touching periods don't clash: a visit ending at 08:30 leaves room for one starting then.
        const isTaken = taken.some(
          (period) => Date.parse(period.start_at) < at + length && at < Date.parse(period.end_at),
        );
        if (isTaken || at <= now.getTime()) continue;
        // Video and in-person sessions at the same instant merge into "both".
        slots.set(at, (slots.get(at) ?? modality) === modality ? modality : "both");
      }
    }
  }
  return [...slots]
    .sort(([one], [other]) => one - other)
    .map(([at, modality]) => ({ start: new Date(at).toISOString(), modality }));
}

/** The weekly blocks that hold on a day of the doctor's calendar, and the extra hours that begin on it. */
function sessionsOn(noon: Date, { listing, exceptions }: Agenda): Session[] {
  const day = noon.toISOString().slice(0, 10);
  const at = (minutes: number) => instantAt(day, minutes, listing.timezone).getTime();
  // The minimum of five minutes keeps the loop in slotsOf advancing when a duration is 0.
  const lengthOf = (minutes?: number | null) =>
    Math.max(5, minutes ?? listing.appointment_duration_minutes) * MINUTE;

  // Weekdays count from Monday as 0, while getUTCDay starts at Sunday: (0 + 6) % 7 puts Sunday at
  // 6.
  const weekly = listing.availability_schedules
    .filter((block) => block.weekday === (noon.getUTCDay() + 6) % 7 && holdsOn(block, day))
    .map((block) => ({
      from: at(minutesOf(block.start_time)),
      until: at(minutesOf(block.end_time)),
      length: lengthOf(block.slot_duration_minutes),
      modality: block.modality,
    }));
  // Extra hours belong to the day they begin on in the practice's time zone, and may run past
  // midnight for up to 24 hours in total.
  const extra = exceptions
    .filter(({ kind }) => kind === "extra")
    .map(({ start_at, end_at, modality }) => ({
      from: Date.parse(start_at),
      until: Math.min(Date.parse(end_at), Date.parse(start_at) + 24 * 60 * MINUTE),
      length: lengthOf(),
      modality: modality ?? listing.modality,
    }))
    .filter(({ from }) => at(0) <= from && from < at(24 * 60));
  return [...weekly, ...extra];
}
