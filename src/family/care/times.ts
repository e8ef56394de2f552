import { CLOCK_TIME, parseServerTime, SHORT_DAY, SHORT_MOMENT } from "@/core/dates";
import type { I18n } from "@/i18n/useI18n";

export type Wording = Pick<I18n, "t" | "locale">;

export function formatAgo(when: string | undefined, { t, locale }: Wording, now = Date.now()): string {
  const time = parseServerTime(when);
  if (!time) return t("fcare_never");
  const minutes = Math.round((now - time.getTime()) / 60_000);
  if (minutes < 60) return t("fcare_minutes_ago", { n: Math.max(1, minutes) });
  if (minutes < 1440) return t("fcare_hours_ago", { n: Math.round(minutes / 60) });
  return time.toLocaleDateString(locale, SHORT_DAY);
}

export function formatShortDateTime(when: string | undefined, locale: string): string {
  return parseServerTime(when)?.toLocaleString(locale, SHORT_MOMENT) ?? "—";
}

/** Without a locale, as the device writes it. */
export const formatClockTime = (when: string | undefined, locale?: string) =>
  parseServerTime(when)?.toLocaleTimeString(locale, CLOCK_TIME) ?? "";
