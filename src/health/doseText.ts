import type { TextKey, Translate } from "@/i18n/lookup";

/** The shorthand of prescriptions, replaced in this order. */
const DOSE_ABBREVIATIONS: [string, TextKey][] = [
  ["qhs", "dose_at_bedtime"],
  ["qod", "dose_every_other_day"],
  ["qid", "dose_four_times_daily"],
  ["qds", "dose_four_times_daily"],
  ["tid", "dose_three_times_daily"],
  ["tds", "dose_three_times_daily"],
  ["bid", "dose_twice_daily"],
  ["bd", "dose_twice_daily"],
  ["qam", "dose_in_the_morning"],
  ["qpm", "dose_in_the_evening"],
  ["qd", "dose_once_daily"],
  ["prn", "dose_as_needed"],
  ["ac", "dose_before_meals"],
  ["pc", "dose_after_meals"],
];

/** `\b` knows no accents: it would find "ac" in "acústico". */
const wholeWord = (pattern: string) => new RegExp(`(^|\\P{L})${pattern}(?!\\p{L})`, "giu");

const INTERVAL = wholeWord(String.raw`(?:q|c/|cada)\s*(\d{1,2})\s*(?:horas|hora|hrs|hr|hs|h)\.?`);

/** "1 comp c/8h prn" in plain words. Everything else stays as it was written. */
export function expandDoseText(text: string, t: Translate): string {
  if (typeof text !== "string") return text;
  return DOSE_ABBREVIATIONS.reduce(
    (expanded, [letters, key]) =>
      expanded.replace(wholeWord(letters.replace(/./g, "$&\\.?")), (_all, before) => before + t(key)),
    text.replace(INTERVAL, (_all, before, hours) => before + t("dose_every_n_hours", { hours })),
  );
}
