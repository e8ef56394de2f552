import { parseServerTime } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";

/** Writes the time of a recording; "" for one that can't be read. */
export function useReportDateTime() {
  const { locale } = useI18n();
  return (moment: string | undefined, withWeekday = false) =>
    parseServerTime(moment)?.toLocaleString(locale, {
      weekday: withWeekday ? "long" : undefined,
      day: "numeric",
      month: "long",
      year: "numeric",
      hour: "2-digit",
      minute: "2-digit",
    }) ?? "";
}
