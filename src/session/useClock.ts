import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from "react";
import { localToday } from "@/core/dates";

/** The clock is looked at, not waited for: a timer set for midnight stands still while the device sleeps. */
const LOOK_MS = 5000;

const watchers = new Set<() => void>();
let timer: ReturnType<typeof setInterval> | undefined;

function look() {
  for (const watcher of watchers) watcher();
}

function watch(watcher: () => void) {
  if (watchers.size === 0) {
    timer = setInterval(look, LOOK_MS);
    document.addEventListener("visibilitychange", look);
  }
  watchers.add(watcher);
  return () => {
    watchers.delete(watcher);
    if (watchers.size > 0) return;
    clearInterval(timer);
    document.removeEventListener("visibilitychange", look);
  };
}

/**
 * Something that goes by the time, on a screen that may stay open for days. It is drawn again when that changes.
 *
 *     const started = useClock((now) => start <= now);
 */
export const useClock = <Value extends string | number | boolean>(read: (now: Date) => Value) =>
  useSyncExternalStore(watch, () => read(new Date()));

/** This device's calendar date. As a subject of `useLoad`, it takes yesterday's data off the screen. */
export const useToday = () => useClock(localToday);

/** For what may stay on screen until it has been read again. */
export function useNewDay(onNewDay: () => void): void {
  const today = useToday();
  const known = useRef(today);
  const tell = useEffectEvent(onNewDay);
  useEffect(() => {
    if (known.current !== today) tell();
    known.current = today;
  }, [today]);
}
