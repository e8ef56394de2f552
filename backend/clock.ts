export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** The time of one backend. Nothing else here asks the machine for it, so that a test can set it. */
export class Clock {
  private ahead = 0;

  /** Days and hours are told in `zone`, and the demonstration's people live by it. */
  constructor(readonly zone = Intl.DateTimeFormat().resolvedOptions().timeZone) {}

  /** The clock runs on from this moment. */
  set(moment: Date | string): void {
    this.ahead = new Date(moment).getTime() - Date.now();
  }

  now(): Date {
    return new Date(Date.now() + this.ahead);
  }

  /** Now, as answers write a moment. */
  stamp(): string {
    return this.now().toISOString();
  }

  /** An earlier moment, as answers write it: `clock.ago(3 * DAY)`. */
  ago(milliseconds: number): string {
    return new Date(this.now().getTime() - milliseconds).toISOString();
  }

  /** The calendar date here, as "2026-03-09". */
  today(): string {
    return this.dayOf(this.now());
  }

  dayOf(moment: Date | string): string {
    return new Date(moment).toLocaleDateString("sv", { timeZone: this.zone });
  }

  /** What the clocks here show, as "08:30". */
  timeOf(moment: Date | string = this.now()): string {
    return new Date(moment).toLocaleTimeString("sv", { timeZone: this.zone }).slice(0, 5);
  }

  /** A time of a day here, as answers write a moment. */
  at(day: string, time: string): string {
    return instantAt(day, minutesOf(time), this.zone).toISOString();
  }
}

/** By the calendar: a day on which the clocks change is one day too. */
export const dayAfter = (day: string, days: number) =>
  new Date(Date.parse(day) + days * DAY).toISOString().slice(0, 10);

/** 0 is Monday. */
export const weekdayOf = (day: string) => (new Date(day).getUTCDay() + 6) % 7;

export function minutesOf(time: string): number {
  const [hours = 0, minutes = 0] = time.split(":").map(Number);
  return hours * 60 + minutes;
}

/** So many minutes later on the same day. */
export const timeAfter = (time: string, minutes: number) =>
  new Date((minutesOf(time) + minutes) * MINUTE).toISOString().slice(11, 16);

/** The instant at which the clocks of a time zone show this many minutes after midnight. */
export function instantAt(date: string, minutes: number, timeZone: string): Date {
  const asUtc = Date.parse(`${date}T00:00:00Z`) + minutes * MINUTE;
  const offsetAt = (instant: number) =>
    Date.parse(`${new Date(instant).toLocaleString("sv", { timeZone }).replace(" ", "T")}Z`) - instant;
  // The first guess may lie on the other side of a change of the clocks.
  return new Date(asUtc - offsetAt(asUtc - offsetAt(asUtc)));
}
