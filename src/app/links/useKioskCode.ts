import { useCallback, useEffect, useState } from "react";
import { readSession, writeSession } from "@/core/storage";
import { KIOSK_CODE_EVENT, KIOSK_CODE_KEY } from "@/session/kioskLinks";
import { parseKioskCode } from "./deepLinks";

/** The code of a kiosk that waits to be paired with somebody. */
export function useKioskCode() {
  const [code, setCode] = useState(() => {
    const opened = parseKioskCode(window.location.href);
    if (opened) writeSession(KIOSK_CODE_KEY, opened);
    return opened ?? readSession(KIOSK_CODE_KEY);
  });

  useEffect(() => {
    const take = (event: Event) => setCode((now) => (event as CustomEvent<string>).detail || now);
    window.addEventListener(KIOSK_CODE_EVENT, take);
    return () => window.removeEventListener(KIOSK_CODE_EVENT, take);
  }, []);

  const clear = useCallback(() => {
    writeSession(KIOSK_CODE_KEY, undefined);
    setCode(undefined);
  }, []);
  return { code, clear };
}
