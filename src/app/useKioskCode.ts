import { useCallback, useState } from "react";
import { readSession, writeSession } from "@/core/storage";

const KEY = "telau_kiosk_code";

/** The code of a kiosk that waits to be paired with somebody. */
export function useKioskCode() {
  const [code, setCode] = useState(() => readSession(KEY));
  const clear = useCallback(() => {
    writeSession(KEY, undefined);
    setCode(undefined);
  }, []);
  return { code, clear };
}
