import type { TextKey } from "@/i18n/lookup";

/** The key of the greeting at an hour of the day. */
export function greetingAt(hour: number): TextKey {
  if (hour >= 6 && hour < 13) return "dh2_morning";
  return hour >= 13 && hour < 20 ? "dh2_afternoon" : "dh2_evening";
}
