import { writeSession } from "@/core/storage";

/** Which section the senior home opens: read from the store when it starts, heard as an event later. */
export const SENIOR_OPEN_KEY = "telau_senior_open";
export const SENIOR_OPEN_EVENT = "telau-senior-open";

/** The code of a kiosk that waits to be paired. */
export const KIOSK_CODE_KEY = "telau_kiosk_code";
export const KIOSK_CODE_EVENT = "telau-kiosk-code";

declare global {
  interface WindowEventMap {
    [SENIOR_OPEN_EVENT]: CustomEvent<string>;
    [KIOSK_CODE_EVENT]: CustomEvent<string>;
  }
}

/** Leaves a text for a screen that may be open already or only open now. */
export function handOver(key: string, event: string, text: string) {
  writeSession(key, text);
  window.dispatchEvent(new CustomEvent(event, { detail: text }));
}
