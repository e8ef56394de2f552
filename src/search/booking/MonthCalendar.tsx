import { ChevronLeft, ChevronRight } from "lucide-react";
import { daysFrom, endOfMonth, startOfMonth, weekdayNames, weekdayOf } from "@/core/calendar";
import { localDateKey, localToday } from "@/core/dates";
import { capFirst } from "@/i18n/capFirst";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { IconButton } from "@/ui/IconButton";

interface MonthCalendarProps {
  /** Its first day. */
  month: Date;
  onMonth: (month: Date) => void;
  /** Days are written as "2026-03-09". */
  hasSlots: (day: string) => boolean;
  chosen?: string;
  onChoose: (day: string) => void;
}

/** A month from Monday to Sunday, in which the days with a free time can be pressed. */
export function MonthCalendar({ month, onMonth, hasSlots, chosen, onChoose }: MonthCalendarProps) {
  const { t, locale, isRtl } = useI18n();
  const today = localToday();
  const dayNames = new Intl.DateTimeFormat(locale, { weekday: "long", day: "numeric", month: "long" });

  return (
    <div>
      <div className="flex items-center justify-between gap-1">
        <IconButton
          icon={ChevronLeft}
          mirrored
          label={t("docappt_prev_month")}
          disabled={month <= startOfMonth(new Date())}
          onClick={() => onMonth(startOfMonth(month, -1))}
        />
        <h3 aria-live="polite" className="text-center font-bold">
          {capFirst(month.toLocaleDateString(locale, { month: "long", year: "numeric" }))}
        </h3>
        <IconButton
          icon={ChevronRight}
          mirrored
          label={t("docappt_next_month")}
          onClick={() => onMonth(startOfMonth(month, 1))}
        />
      </div>
      <div className="mt-1 grid grid-cols-7 gap-0.5 text-center sm:gap-1">
        {/* Arabic has no short names: the whole ones would not fit. */}
        {weekdayNames(locale, isRtl ? "narrow" : "short").map((name, place) => (
          <span key={place} aria-hidden className="py-1.5 text-xs font-semibold text-muted">
            {name}
          </span>
        ))}
        {daysFrom(month, endOfMonth(month).getDate()).map((date, place) => {
          const day = localDateKey(date);
          return (
            <button
              key={day}
              type="button"
              aria-label={dayNames.format(date)}
              aria-pressed={day === chosen}
              disabled={day < today || !hasSlots(day)}
              onClick={() => onChoose(day)}
              style={place === 0 ? { gridColumnStart: weekdayOf(month) + 1 } : undefined}
              className={classes(
                "h-11 rounded-md text-sm transition-colors sm:h-12",
                day === chosen
                  ? "bg-brand font-bold text-white"
                  : "enabled:bg-brand-soft enabled:font-bold enabled:text-brand enabled:hover:ring-2 enabled:hover:ring-brand-line disabled:text-faint",
              )}
            >
              {date.getDate()}
            </button>
          );
        })}
      </div>
    </div>
  );
}
