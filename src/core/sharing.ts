import { HOSTS } from "./settings";

/** Opens WhatsApp in a tab of its own with this text; the person then chooses who gets it. */
export function shareByWhatsApp(text: string) {
  window.open(`${HOSTS.messaging}/?text=${encodeURIComponent(text)}`, "_blank", "noopener,noreferrer");
}
