import { weekdayNames } from "@/core/calendar";
import { capFirst } from "@/i18n/capFirst";

export const WEEKDAY_KEYS = [
  "monday",
  "tuesday",
  "wednesday",
  "thursday",
  "friday",
  "saturday",
  "sunday",
] as const;

type WeekdayKey = (typeof WEEKDAY_KEYS)[number];

/** As doctors and the back office type them: a free text for each day, such as "09:00 - 18:00". */
export type WeeklyOpeningHours = Partial<Record<WeekdayKey, string>>;

/** As the map services write them. */
interface ListedOpeningHours {
  raw?: string;
  periods?: unknown[];
  weekday_text?: unknown[];
}

export type OpeningHours = string | (ListedOpeningHours & WeeklyOpeningHours);

const textsOf = (values: unknown): string[] =>
  Array.isArray(values) ? values.filter((value) => typeof value === "string" && value.trim()) : [];

/** The lines to show, whoever wrote the hours; none when nothing is known. */
export function openingHoursLines(hours: OpeningHours | null | undefined, locale: string): string[] {
  if (!hours || typeof hours === "string") return textsOf([hours]);
  const days = weekdayNames(locale);
  const weekly = WEEKDAY_KEYS.flatMap((key, day) =>
    textsOf([hours[key]]).map((text) => `${capFirst(days[day])}: ${text.trim()}`),
  );
  const forms = [textsOf(hours.periods), textsOf(hours.weekday_text), textsOf([hours.raw]), weekly];
  return forms.find((lines) => lines.length > 0) ?? [];
}
