import { type Clock, dayAfter, MINUTE, weekdayOf } from "../clock";

// The demonstration may be opened on any day and at any hour; its people keep their ordinary hours.

const HOLIDAYS = ["01-01", "01-06", "05-01", "12-25"];
const VISIT = 30 * MINUTE;

const isWorkday = (day: string) => weekdayOf(day) < 5 && !HOLIDAYS.includes(day.slice(5));

/** At this time so many days ago; where that has not come yet, on the day before. */
export function daysAgoAt(clock: Clock, days: number, time = "11:20"): string {
  const day = dayAfter(clock.today(), -days);
  const moment = clock.at(day, time);
  return moment <= clock.stamp() ? moment : clock.at(dayAfter(day, -1), time);
}

/** Up to two hours ago; at night and early in the morning, that long before people last went to bed. */
export function lately(clock: Clock, minutes: number): string {
  const isDay = clock.timeOf() >= "10:30" && clock.timeOf() < "22:00";
  const from = isDay ? clock.stamp() : daysAgoAt(clock, 0, "22:00");
  return new Date(Date.parse(from) - minutes * MINUTE).toISOString();
}

/**
 * The start of a visit so many days from today, at a time that may depend on the day. It moves off days of rest,
 * backwards until it is `over`, or else forwards until it is still to come.
 */
export function workdayAt(
  clock: Clock,
  days: number,
  time: string | ((day: string) => string),
  over = days < 0,
): string {
  for (let day = dayAfter(clock.today(), days); ; day = dayAfter(day, over ? -1 : 1)) {
    if (!isWorkday(day)) continue;
    const start = clock.at(day, typeof time === "string" ? time : time(day));
    if (over ? start <= clock.ago(VISIT) : start > clock.stamp()) return start;
  }
}

/** Minutes ago, or a time so many days ago: of any day, or of one on which the practice is open. */
export type When = number | [daysAgo: number, time: string, on?: "workday"];

export function momentOf(clock: Clock, when: When): string {
  if (typeof when === "number") return lately(clock, when);
  const [days, time, on] = when;
  return on ? workdayAt(clock, -days, time, true) : daysAgoAt(clock, days, time);
}
