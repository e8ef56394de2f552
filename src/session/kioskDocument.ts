const atLoad = typeof window === "undefined" ? undefined : window.location;

/**
 * The section that a kiosk's document view was opened for; "" everywhere else. Read once, from the
 * address as the page loaded: the view stays one whatever is opened in it.
 */
export const kioskDocSection =
  atLoad?.pathname === "/mayor" ? (new URLSearchParams(atLoad.search).get("seccion") ?? "") : "";

declare global {
  interface Window {
    /** Put there by the kiosk's launcher. */
    TelauKioskDoc?: { home?: () => void };
  }
}

/** Returns to the kiosk's launcher. False where there is none: the caller then closes on its own. */
export function kioskDocHome(): boolean {
  if (!kioskDocSection || typeof window.TelauKioskDoc?.home !== "function") return false;
  try {
    window.TelauKioskDoc.home();
    return true;
  } catch {
    return false;
  }
}
