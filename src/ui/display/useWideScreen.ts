import { useSyncExternalStore } from "react";

/** The same border as the style sheet's `lg:`, 1024 px at the usual text size of a browser. */
const QUERY = "(min-width: 64rem)";

function subscribe(listener: () => void) {
  const media = window.matchMedia(QUERY);
  media.addEventListener("change", listener);
  return () => media.removeEventListener("change", listener);
}

/** For screens that are built differently on a computer; what only looks different uses `lg:`. */
export function useWideScreen(): boolean {
  return useSyncExternalStore(subscribe, () => window.matchMedia(QUERY).matches);
}
