import { daysFrom, isSameDay, startOfWeek } from "@/core/calendar";
import { useAutoTranslate } from "@/i18n/autoTranslate";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { hueClass } from "@/ui/display/hue";
import { AgendaEntryChip } from "./AgendaEntryChip";
import { type AgendaEntry, kindOf } from "./agenda";
import { agendaFormats } from "./formats";

interface WeekViewProps {
  cursor: Date;
  entriesOn: (date: Date) => readonly AgendaEntry[];
  onOpenDay: (date: Date) => void;
}

/** Seven columns; on a phone, seven rows. */
export function WeekView({ cursor, entriesOn, onOpenDay }: WeekViewProps) {
  const formats = agendaFormats(useI18n().locale);
  const translate = useAutoTranslate();
  return (
    <div className="grid gap-1 md:grid-cols-7">
      {daysFrom(startOfWeek(cursor), 7).map((date) => (
        <div
          key={date.getDay()}
          className={classes(
            "flex min-w-0 gap-1 rounded-md border p-1 max-md:items-start md:min-h-64 md:flex-col",
            isSameDay(date, new Date()) ? "border-brand ring-1 ring-brand" : "border-line",
          )}
        >
          <button
            type="button"
            onClick={() => onOpenDay(date)}
            className="flex min-h-12 min-w-14 shrink-0 flex-col items-center justify-center rounded-sm hover:bg-sunken"
          >
            <span className="text-xs text-muted capitalize">{formats.weekday(date)}</span>{" "}
            <span className="leading-tight font-bold">{date.getDate()}</span>
          </button>
          <ul className="flex min-w-0 flex-1 flex-col gap-1">
            {entriesOn(date).map((entry) => (
              <li
                key={entry.id}
                className={classes("rounded-sm bg-hue-soft px-1.5 py-1", hueClass(kindOf(entry).hue))}
              >
                <AgendaEntryChip entry={entry} className="text-sm md:flex-wrap md:text-xs" />
                {entry.reason && (
                  <p dir="auto" className="truncate text-xs text-muted">
                    {translate(entry.reason)}
                  </p>
                )}
              </li>
            ))}
          </ul>
        </div>
      ))}
    </div>
  );
}
