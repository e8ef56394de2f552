import type { Listing } from "../doctor/profile/listings";

/** The bookable times of a doctor on the given days, from now on, whether booked or not. */
export function slotsOf(listing: Listing, from: string, days: number, now: Date) {
  const slots: { start: string; modality: string }[] = [];
  for (let day = 0; day < days; day++) {
    const date = new Date(`${from}T12:00:00Z`);
    date.setUTCDate(date.getUTCDate() + day);
    const weekday = (date.getUTCDay() + 6) % 7;
    for (const block of listing.availability_schedules.filter((candidate) => candidate.weekday === weekday)) {
      const length = block.slot_duration_minutes ?? listing.appointment_duration_minutes;
      const last = minutesOf(block.end_time) - length;
      for (
        let at = minutesOf(block.start_time);
        at <= last;
        at += length + listing.appointment_buffer_minutes
      ) {
        const start = instantAt(date.toISOString().slice(0, 10), at, listing.timezone);
        if (start > now) slots.push({ start: start.toISOString(), modality: block.modality });
      }
    }
  }
  return slots;
}

export function minutesOf(time: string): number {
  const [hours = 0, minutes = 0] = time.split(":").map(Number);
  return hours * 60 + minutes;
}

/** The instant at which the clocks of a time zone show this many minutes after midnight. */
export function instantAt(date: string, minutes: number, timeZone: string): Date {
  const asUtc = new Date(Date.parse(`${date}T00:00:00Z`) + minutes * 60_000);
  const shown = new Date(`${asUtc.toLocaleString("sv", { timeZone }).replace(" ", "T")}Z`);
  return new Date(asUtc.getTime() - (shown.getTime() - asUtc.getTime()));
}
