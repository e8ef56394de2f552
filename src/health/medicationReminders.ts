import { parseStored, readLocal, writeLocal } from "@/core/storage";

/** Raised after every change of a medication or of a dose. */
export const MEDICATIONS_CHANGED_EVENT = "telau:medications-changed";
export const announceMedicationsChanged = () =>
  void window.dispatchEvent(new Event(MEDICATIONS_CHANGED_EVENT));
/** Asks the alarm to show itself for a try. */
export const MED_ALARM_TEST_EVENT = "telau:med-alarm";

declare global {
  interface WindowEventMap {
    [MED_ALARM_TEST_EVENT]: Event;
  }
}

export const PLAN_RELOAD_MS = 60_000;
export const ALARM_CHECK_MS = 20_000;
export const RING_WINDOW_MINUTES = 120;
export const SNOOZE_MS = 600_000;

const ALARM_KEY = "telau_med_alarm";
const SNOOZE_KEY = "telau_med_alarm_snooze";

export const isMedAlarmEnabled = () => readLocal(ALARM_KEY) !== "off";
export const setMedAlarmEnabled = (on: boolean) => void writeLocal(ALARM_KEY, on ? "on" : "off");

/** Until when each dose ("<medication id>@<time>") stays silent, in epoch milliseconds. */
export type Snoozes = Record<string, number>;

/** A new day starts without snoozes. */
export function readMedAlarmSnoozes(date: string): Snoozes {
  const stored = parseStored<{ date?: string; until?: Snoozes }>(readLocal(SNOOZE_KEY));
  return stored?.date === date && stored.until && typeof stored.until === "object" ? stored.until : {};
}

export const saveMedAlarmSnoozes = (date: string, until: Snoozes) =>
  void writeLocal(SNOOZE_KEY, JSON.stringify({ date, until }));

/** A conversation's call is on: nothing may ring. */
export const isInCall = () => document.documentElement.getAttribute("data-in-call") === "1";
