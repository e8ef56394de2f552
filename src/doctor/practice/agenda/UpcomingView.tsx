import { parseDocDate } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { hueClass } from "@/ui/display/hue";
import { AgendaEntryChip } from "./AgendaEntryChip";
import { type AgendaEntry, kindOf } from "./agenda";
import { upcomingDays } from "./calendar";
import { agendaFormats } from "./formats";

export function UpcomingView({ entries }: { entries: readonly AgendaEntry[] }) {
  const { t, locale } = useI18n();
  const days = upcomingDays(entries, new Date());

  if (days.length === 0) return <p className="py-12 text-center text-sm text-muted">{t("docappt_empty")}</p>;
  return (
    <div className="divide-y divide-line">
      {days.map(([day, ofDay]) => (
        <div key={day} className="flex gap-x-4 gap-y-1 px-1 py-2.5 max-sm:flex-col">
          <h3 className="shrink-0 text-sm font-bold sm:w-32 sm:py-1.5">
            {agendaFormats(locale).shortDay(parseDocDate(day))}
          </h3>
          <ul className="flex min-w-0 flex-1 flex-col gap-1">
            {ofDay.map((entry) => (
              <li
                key={entry.id}
                className={classes("rounded-sm bg-hue-soft px-3 py-1.5", hueClass(kindOf(entry).hue))}
              >
                <AgendaEntryChip entry={entry} className="gap-x-2 text-sm" />
              </li>
            ))}
          </ul>
        </div>
      ))}
    </div>
  );
}
