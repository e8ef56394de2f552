import { useEffect, useSyncExternalStore } from "react";

/** The calls on screen that are not over, in either direction. */
const living = new Set<object>();
const watchers = new Set<() => void>();

function watch(watcher: () => void) {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

const isAnyLiving = () => living.size > 0;

/** While a call lives no other rings. */
export const useIsInCall = () => useSyncExternalStore(watch, isAnyLiving);

export function useLivingCall(lives: boolean): void {
  useEffect(() => {
    if (!lives) return;
    const call = {};
    const tell = () => {
      for (const watcher of watchers) watcher();
    };
    living.add(call);
    tell();
    return () => {
      living.delete(call);
      tell();
    };
  }, [lives]);
}
