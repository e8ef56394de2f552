import { addDays, startOfWeek } from "@/core/calendar";
import { CLOCK_TIME, LONG_DATE, SHORT_DATE, SHORT_DAY } from "@/core/dates";
import { madeForZone } from "@/core/timeZone";
import { capFirst } from "@/i18n/capFirst";

function formatsFor(locale: string) {
  const as = (form: Intl.DateTimeFormatOptions) => new Intl.DateTimeFormat(locale, form).format;
  const abbreviated = (form: Intl.DateTimeFormatOptions) => {
    const format = as(form);
    return (date: Date) => format(date).replace(".", "");
  };
  const month = as({ month: "long", year: "numeric" });
  const monday = as(SHORT_DAY);
  const sunday = as(SHORT_DATE);
  const shortDay = as({ weekday: "short", day: "numeric", month: "short" });
  return {
    time: as({ ...CLOCK_TIME, hourCycle: locale.startsWith("en") ? undefined : "h23" }),
    weekday: abbreviated({ weekday: "short" }),
    weekdayLetter: as({ weekday: "narrow" }),
    shortMonth: abbreviated({ month: "short" }),
    longDay: as({ weekday: "long", ...LONG_DATE }),
    shortDay: (date: Date) => capFirst(shortDay(date)),
    month: (date: Date) => capFirst(month(date)),
    week: (date: Date) => `${monday(startOfWeek(date))} – ${sunday(addDays(startOfWeek(date), 6))}`,
  };
}

const madeFormats = madeForZone(() => new Map<string, ReturnType<typeof formatsFor>>());

/** How the agenda writes days and hours. Made once for a locale: a format is slow to make, and rows are many. */
export function agendaFormats(locale: string) {
  const made = madeFormats();
  if (!made.has(locale)) made.set(locale, formatsFor(locale));
  return made.get(locale)!;
}
