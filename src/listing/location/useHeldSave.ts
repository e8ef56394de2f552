import { useEffect, useEffectEvent, useState } from "react";
import { useDelay } from "@/session/useDelay";

const LONGEST_WAIT_MS = 5000;

/**
 * Whoever saves right after typing an address saves its point with it: the save waits while that is searched,
 * but not for ever. It is not lost when the screen is left meanwhile.
 */
export function useHeldSave(locating: boolean, save: () => void) {
  const [held, setHeld] = useState(false);
  useDelay(held, locating ? LONGEST_WAIT_MS : 0, () => {
    setHeld(false);
    save();
  });
  const leave = useEffectEvent(() => held && save());
  useEffect(() => () => void leave(), []);

  return { held, save: () => (locating ? setHeld(true) : save()) };
}
