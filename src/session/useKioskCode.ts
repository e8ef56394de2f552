import { useState } from "react";
import { readSession, writeSession } from "@/core/storage";
import { KIOSK_CODE_EVENT, KIOSK_CODE_KEY } from "./kioskLinks";
import { useWindowEvent } from "./useWindowEvent";

/** The code of a kiosk that waits to be paired with somebody. `opened` finds one that the page was opened with. */
export function useKioskCode(opened?: () => string | undefined) {
  const [code, setCode] = useState(() => {
    const first = opened?.();
    if (first) writeSession(KIOSK_CODE_KEY, first);
    return first ?? readSession(KIOSK_CODE_KEY);
  });

  useWindowEvent(KIOSK_CODE_EVENT, ({ detail }) => setCode((now) => detail || now));

  function keep(next: string | undefined) {
    writeSession(KIOSK_CODE_KEY, next);
    setCode(next);
  }
  return { code, take: (typed: string) => keep(typed), clear: () => keep(undefined) };
}
