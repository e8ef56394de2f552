import { ChevronLeft, ChevronRight } from "lucide-react";
import { useMemo } from "react";
import { localDateKey } from "@/core/dates";
import { capFirst } from "@/i18n/capFirst";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconButton } from "@/ui/IconButton";
import { Tabs } from "@/ui/Tabs";
import { AgendaDayList } from "./AgendaDayList";
import type { AgendaEntry } from "./agenda";
import { CALENDAR_VIEWS, entriesByDay, movedCursor } from "./calendar";
import { type AgendaFocus, ofKinds } from "./filters";
import { agendaFormats } from "./formats";
import { MonthView } from "./MonthView";
import { UpcomingView } from "./UpcomingView";
import { WeekView } from "./WeekView";

interface AgendaCalendarPanelProps {
  entries: readonly AgendaEntry[];
  focus: AgendaFocus;
  onFocus: (change: Partial<AgendaFocus>) => void;
}

/** The agenda by month, week or day, or its next dates. It changes no appointment. */
export function AgendaCalendarPanel({ entries, focus, onFocus }: AgendaCalendarPanelProps) {
  const { t, locale } = useI18n();
  const { cursor, view, kinds, day } = focus;
  const shown = useMemo(() => ofKinds(entries, kinds), [entries, kinds]);
  const byDay = useMemo(() => entriesByDay(shown), [shown]);

  const entriesOn = (date: Date) => byDay.get(localDateKey(date)) ?? [];
  const move = (step: 1 | -1) => onFocus({ cursor: movedCursor(cursor, view, step) });
  const formats = agendaFormats(locale);
  const heading = {
    month: formats.month(cursor),
    week: formats.week(cursor),
    day: capFirst(formats.longDay(cursor)),
    agenda: t("docappt_upcoming"),
  }[view];

  return (
    <Card aria-label={heading} className="flex flex-col gap-3 p-2.5 sm:p-5">
      <div className="flex flex-wrap items-center gap-x-3 gap-y-2">
        <div className="flex min-h-12 min-w-0 flex-auto items-center gap-2">
          {view !== "agenda" && (
            <div className="flex">
              <IconButton
                icon={ChevronLeft}
                mirrored
                label={t("docappt_prev_month")}
                onClick={() => move(-1)}
              />
              <IconButton
                icon={ChevronRight}
                mirrored
                label={t("docappt_next_month")}
                onClick={() => move(1)}
              />
            </div>
          )}
          <h2 aria-live="polite" className="px-1 text-base leading-tight font-bold sm:text-lg">
            {heading}
          </h2>
        </div>
        {day && (
          <Button variant="soft" size="sm" onClick={() => onFocus({ day: undefined })}>
            {t("docappt_whole_month")}
          </Button>
        )}
        <Tabs
          label={t("docappt_title")}
          value={view}
          onChange={(chosen) => onFocus({ view: chosen })}
          tabs={CALENDAR_VIEWS.map((value) => ({ value, label: t(`docappt_view_${value}`) }))}
          className="max-sm:w-full max-sm:flex-wrap max-sm:gap-1 max-sm:*:flex-auto max-sm:*:justify-center max-sm:*:px-2.5 max-sm:large-text:*:basis-2/5"
        />
      </div>
      {view === "month" && (
        <MonthView
          cursor={cursor}
          entriesOn={entriesOn}
          selected={day}
          onSelect={(key) => onFocus({ day: key })}
        />
      )}
      {view === "week" && (
        <WeekView
          cursor={cursor}
          entriesOn={entriesOn}
          onOpenDay={(date) => onFocus({ cursor: date, view: "day" })}
        />
      )}
      {view === "day" && <AgendaDayList entries={entriesOn(cursor)} />}
      {view === "agenda" && <UpcomingView entries={shown} />}
    </Card>
  );
}
