import { useEffectEvent, useLayoutEffect } from "react";
import { useLocation, useNavigationType } from "react-router";
import { useHeadingFocus } from "./useHeadingFocus";

/** A new screen is read from its top and its heading. Going back, the browser finds the old place by itself. */
export function useArrival() {
  const { pathname, state } = useLocation();
  const movement = useNavigationType();
  // All screens of the doctor's portal share one address.
  const screen = `${pathname} ${(state as { doctorScreen?: string } | null)?.doctorScreen ?? ""}`;

  const arrive = useEffectEvent((_screen: string) => {
    if (movement !== "POP") window.scrollTo(0, 0);
  });
  useLayoutEffect(() => arrive(screen), [screen]);
  useHeadingFocus(screen);
}
