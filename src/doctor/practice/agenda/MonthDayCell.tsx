import { isSameDay } from "@/core/calendar";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { hueClass } from "@/ui/display/hue";
import { AgendaEntryChip } from "./AgendaEntryChip";
import { type AgendaEntry, kindOf } from "./agenda";
import { agendaFormats } from "./formats";

const CHIPS = 2;

interface MonthDayCellProps {
  date: Date;
  entries: readonly AgendaEntry[];
  /** It belongs to the month before or after. */
  outside: boolean;
  selected: boolean;
  onPress: () => void;
}

/** A day of the month. A phone has no room for names: there each appointment is a dot. */
export function MonthDayCell({ date, entries, outside, selected, onPress }: MonthDayCellProps) {
  const { t, locale } = useI18n();
  const today = isSameDay(date, new Date());
  const first = entries.slice(0, CHIPS);
  const more = entries.length - first.length;
  return (
    <button
      type="button"
      disabled={outside}
      aria-pressed={selected}
      onClick={onPress}
      className={classes(
        "relative flex min-h-14 min-w-0 flex-col gap-0.5 rounded-sm border py-1 text-start transition-colors max-md:items-center md:min-h-24 md:px-1.5",
        outside ? "border-transparent text-faint opacity-60" : "border-line hover:border-brand-line",
        today && "bg-brand-soft",
        selected && "ring-2 ring-brand",
      )}
    >
      <span className="sr-only">{agendaFormats(locale).longDay(date)}</span>
      <span className="flex flex-wrap items-center justify-between gap-x-1">
        <span aria-hidden className={classes("text-sm font-semibold", today && "text-brand")}>
          {date.getDate()}
        </span>
        {today && (
          <span className="rounded-full bg-brand text-xs font-semibold text-white max-md:sr-only md:px-2 md:large-text:-mx-1.5 md:large-text:px-0.5 md:large-text:tracking-tight">
            {t("docappt_today")}
          </span>
        )}
      </span>
      <span
        aria-hidden
        className="flex flex-wrap items-center justify-center gap-0.5 text-xs leading-none text-muted md:hidden"
      >
        {first.map((entry) => (
          <span
            key={entry.id}
            className={classes("size-1.5 rounded-full bg-hue", hueClass(kindOf(entry).hue))}
          />
        ))}
        {more > 0 && <bdi className="w-full text-center">+{more}</bdi>}
      </span>
      <span className="flex flex-col text-xs max-md:sr-only md:w-full">
        {first.map((entry) => (
          <AgendaEntryChip key={entry.id} entry={entry} className="max-xl:flex-wrap large-text:flex-wrap" />
        ))}
        {more > 0 && <span className="font-semibold text-muted">{t("docappt_more", { n: more })}</span>}
      </span>
    </button>
  );
}
