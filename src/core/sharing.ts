import { isNativeApp } from "./native";
import { HOSTS } from "./settings";

/** In a tab of its own, which learns nothing of this one. */
export function openOutside(address: string) {
  window.open(address, "_blank", "noopener,noreferrer");
}

/**
 * A tab for what a request will bring. Call it within the press: browsers block a tab that opens later. The phone
 * shell has no tabs: it hands each address to the phone.
 */
export function openEmptyTab(): Window | undefined {
  const tab = isNativeApp() ? null : window.open("", "_blank");
  if (tab) tab.opener = null;
  return tab ?? undefined;
}

/**
 * Like `openOutside`, but after a request, in the tab that the press has opened. Answers false when the browser
 * blocks it: then the person is told to press again.
 */
export function openLate(address: string, tab = openEmptyTab()): boolean {
  if (!tab) {
    if (isNativeApp()) openOutside(address);
    return isNativeApp();
  }
  // Whoever has closed it wants it no more.
  if (!tab.closed) {
    Object.assign(tab.document.createElement("a"), { href: address, rel: "noreferrer" }).click();
  }
  return true;
}

export const whatsAppShareUrl = (text: string) => `${HOSTS.messaging}/?text=${encodeURIComponent(text)}`;

/** Opens WhatsApp in a tab of its own with this text; the person then chooses who gets it. */
export function shareByWhatsApp(text: string) {
  openOutside(whatsAppShareUrl(text));
}

/** Phones have a share sheet; most desktop browsers don't. */
export const canShare = () => typeof navigator.share === "function";

/**
 * Offers something to the device's share sheet. Where there is none or it fails, `fallback` takes over; also
 * when the person dismisses it, unless `dismissed` is "final". Call it within the press: browsers refuse it later.
 */
export async function share(
  content: ShareData,
  fallback?: (wasDismissed: boolean) => void,
  dismissed?: "final",
): Promise<void> {
  try {
    await navigator.share(content);
  } catch (error) {
    const wasDismissed = error instanceof Error && error.name === "AbortError";
    if (!(wasDismissed && dismissed)) fallback?.(wasDismissed);
  }
}
