import type { TextKey } from "@/i18n/lookup";

/** For the doctor's round photo: "Dra. Elena Martín Soler" gives "EM", a name without letters "DR". */
export function doctorInitials(name: string): string {
  const words = name
    .trim()
    .replace(/^dra?(\.\s*|\s+|$)/i, "")
    .split(/\s+/)
    .filter(Boolean);
  const letters = words.slice(0, 2).map((word) => [...word][0]!);
  return letters.join("").toLocaleUpperCase() || "DR";
}

/** The key of the greeting at an hour of the day. */
export function greetingAt(hour: number): TextKey {
  if (hour >= 6 && hour < 13) return "dh2_morning";
  return hour >= 13 && hour < 20 ? "dh2_afternoon" : "dh2_evening";
}
