/*
 * Lists a doctor's hours by weekday, with a badge for each block of time and its modality.
 * `weeklyHours` selects the rows that hold today, groups them by day and sorts them; what is left
 * here is naming and formatting.
 */
import { weekdayNames } from "@/core/calendar";
import { capFirst } from "@/i18n/capFirst";
import { useI18n } from "@/i18n/useI18n";
import { type AvailabilitySchedule, modalityKey, toHourMinute } from "@/listing/doctorListing";
import { useToday } from "@/session/useClock";
import { Badge } from "@/ui/Badge";
import { weeklyHours } from "./facts";

export function WeeklyHours({ rows }: { rows?: readonly AvailabilitySchedule[] }) {
  const { t, locale } = useI18n();
  const days = weeklyHours(rows, useToday());
  // Looked up by the weekday's number, so both must count from the same day.
  const names = weekdayNames(locale);

  // Empty without rows, but also when there are rows and none holds today: both cases show the
  // same text.
  if (days.length === 0) return <p className="text-muted">{t("detail_hours_pending")}</p>;
  return (
    <dl className="divide-y divide-line">
      {days.map(({ weekday, blocks }) => (
        <div
          key={weekday}
          className="flex flex-wrap items-baseline justify-between gap-x-3 gap-y-1 py-2.5 max-sm:large-text:flex-col"
        >
          <dt className="font-semibold">{capFirst(names[weekday])}</dt>
          <dd className="flex max-w-full flex-col items-end gap-1">
            {blocks.map(({ start_time, end_time, modality }, place) => (
              <Badge key={place} tone="brand">
                <span dir="ltr">
                  {toHourMinute(start_time)}–{toHourMinute(end_time)}
                </span>{" "}
                · {t(modalityKey(modality, "video"))}
              </Badge>
            ))}
          </dd>
        </div>
      ))}
    </dl>
  );
}
