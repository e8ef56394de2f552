import { localDateKey } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import type { AgendaEntry } from "./agenda";
import { monthGrid } from "./calendar";
import { agendaFormats } from "./formats";
import { MonthDayCell } from "./MonthDayCell";

interface MonthViewProps {
  cursor: Date;
  entriesOn: (date: Date) => readonly AgendaEntry[];
  selected?: string;
  onSelect: (day: string | undefined) => void;
}

export function MonthView({ cursor, entriesOn, selected, onSelect }: MonthViewProps) {
  const formats = agendaFormats(useI18n().locale);
  const days = monthGrid(cursor);
  return (
    <div className="grid grid-cols-7 gap-0.5 md:gap-1">
      {days.slice(0, 7).map((date) => (
        <span
          key={date.getDay()}
          aria-hidden
          className="pb-1 text-center text-xs font-semibold text-muted capitalize"
        >
          {/* Arabic has no short names, and large letters leave no room for them. */}
          <span className="max-sm:large-text:hidden max-sm:rtl:hidden">{formats.weekday(date)}</span>
          <span className="hidden max-sm:large-text:inline max-sm:rtl:inline">
            {formats.weekdayLetter(date)}
          </span>
        </span>
      ))}
      {days.map((date) => {
        const key = localDateKey(date);
        const outside = date.getMonth() !== cursor.getMonth();
        return (
          <MonthDayCell
            key={key}
            date={date}
            entries={outside ? [] : entriesOn(date)}
            outside={outside}
            selected={key === selected}
            onPress={() => onSelect(key === selected ? undefined : key)}
          />
        );
      })}
    </div>
  );
}
