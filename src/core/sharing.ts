import { HOSTS } from "./settings";

/** In a tab of its own, which learns nothing of this one. */
export function openOutside(address: string) {
  window.open(address, "_blank", "noopener,noreferrer");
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
export async function share(content: ShareData, fallback?: () => void, dismissed?: "final"): Promise<void> {
  try {
    await navigator.share(content);
  } catch (error) {
    const wasDismissed = error instanceof Error && error.name === "AbortError";
    if (!(wasDismissed && dismissed)) fallback?.();
  }
}
