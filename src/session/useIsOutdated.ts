import { useClock } from "./useClock";
import type { Load } from "./useLoad";

const GOOD_NEWS_FOR_MS = 5 * 60_000;

/**
 * Whether it can't be read again, and the last good answer is over five minutes old. Warnings stay then, but
 * nothing may say any more that all is well.
 */
export function useIsOutdated<T>(load: Load<T>): boolean {
  const { readAt } = load;
  const upToDate = load.status === "ready" && !load.stale;
  return useClock((now) => !upToDate && readAt !== undefined && now.getTime() - readAt > GOOD_NEWS_FOR_MS);
}
