import { useEffect, useState } from "react";
import { readSession, writeSession } from "@/core/storage";
import { KIOSK_CODE_EVENT, KIOSK_CODE_KEY } from "./kioskLinks";

/** The code of a kiosk that waits to be paired with somebody. `opened` finds one that the page was opened with. */
export function useKioskCode(opened?: () => string | undefined) {
  const [code, setCode] = useState(() => {
    const first = opened?.();
    if (first) writeSession(KIOSK_CODE_KEY, first);
    return first ?? readSession(KIOSK_CODE_KEY);
  });

  useEffect(() => {
    const heard = (event: Event) => setCode((now) => (event as CustomEvent<string>).detail || now);
    window.addEventListener(KIOSK_CODE_EVENT, heard);
    return () => window.removeEventListener(KIOSK_CODE_EVENT, heard);
  }, []);

  function keep(next: string | undefined) {
    writeSession(KIOSK_CODE_KEY, next);
    setCode(next);
  }
  return { code, take: (typed: string) => keep(typed), clear: () => keep(undefined) };
}
