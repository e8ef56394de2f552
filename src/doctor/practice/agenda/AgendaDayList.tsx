import { useAutoTranslate } from "@/i18n/autoTranslate";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { hueClass } from "@/ui/display/hue";
import { type AgendaEntry, kindOf, patientNameOf, startOf } from "./agenda";
import { agendaFormats } from "./formats";
import { StatusBadge } from "./StatusBadge";

export function AgendaDayList({ entries }: { entries: readonly AgendaEntry[] }) {
  const { t, locale } = useI18n();
  const translate = useAutoTranslate();

  if (entries.length === 0)
    return <p className="py-12 text-center text-sm text-muted">{t("docappt_no_day")}</p>;
  return (
    <ul className="divide-y divide-line">
      {entries.map((entry) => {
        const kind = kindOf(entry);
        return (
          <li key={entry.id} className="flex gap-3 px-1 py-3">
            <span className="shrink-0 text-sm font-bold tabular-nums">
              {agendaFormats(locale).time(startOf(entry))}
            </span>
            <span className={classes("w-1 shrink-0 rounded-full bg-hue", hueClass(kind.hue))} />
            <div className="flex min-w-0 flex-1 flex-wrap items-center gap-x-3 gap-y-1">
              <div className="min-w-0 flex-1 basis-48 wrap-anywhere">
                <bdi className="text-sm font-semibold">{patientNameOf(entry) || t("docappt_patient")}</bdi>
                <p className="text-xs text-muted">
                  {t(kind.label)}
                  {entry.reason && (
                    <>
                      {" · "}
                      <bdi>{translate(entry.reason)}</bdi>
                    </>
                  )}
                </p>
              </div>
              <StatusBadge status={entry.status} />
            </div>
          </li>
        );
      })}
    </ul>
  );
}
