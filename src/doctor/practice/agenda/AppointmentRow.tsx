import { Building2, Video } from "lucide-react";
import type { ReactNode } from "react";
import { useAutoTranslate } from "@/i18n/autoTranslate";
import { useI18n } from "@/i18n/useI18n";
import { Avatar, initialOf } from "@/ui/Avatar";
import { Badge } from "@/ui/Badge";
import { classes } from "@/ui/classes";
import { hueClass } from "@/ui/display/hue";
import { type AgendaEntry, agendaStatusHue, modalityLabel, patientNameOf, startOf } from "./agenda";
import { agendaFormats } from "./formats";
import { StatusBadge } from "./StatusBadge";

/** One appointment of the list; `children` are its actions. */
export function AppointmentRow({ entry, children }: { entry: AgendaEntry; children: ReactNode }) {
  const { t, locale } = useI18n();
  const translate = useAutoTranslate();
  const formats = agendaFormats(locale);
  const start = startOf(entry);
  const name = patientNameOf(entry) || t("docappt_patient");
  const minutes = entry.duration_minutes && t("docappt_minutes", { n: entry.duration_minutes });
  const reason = translate(entry.reason ?? "");

  return (
    <li
      aria-label={name}
      className={classes(
        "flex flex-wrap items-center gap-x-4 gap-y-3 rounded-xl border border-hue-line bg-surface p-4 shadow-sm",
        hueClass(agendaStatusHue(entry.status)),
      )}
    >
      <div className="flex min-w-0 flex-1 basis-96 items-start gap-3 sm:gap-4">
        <div
          aria-hidden
          className="flex min-w-14 shrink-0 flex-col items-center rounded-md bg-sunken p-2 text-xs text-muted max-sm:large-text:hidden"
        >
          <span className="font-semibold uppercase">{formats.shortMonth(start)}</span>
          <span className="text-xl font-bold text-ink">{start.getDate()}</span>
          {start.getFullYear()}
        </div>
        <div className="flex min-w-0 flex-1 flex-col gap-1.5">
          <div className="flex flex-wrap gap-1.5">
            <StatusBadge status={entry.status} />
            <Badge icon={entry.modality === "video" ? Video : Building2}>{t(modalityLabel(entry))}</Badge>
            {entry.manual && <Badge tone="brand">{t("docappt_manual_badge")}</Badge>}
          </div>
          <p className="flex items-center gap-2 font-bold">
            <Avatar fallback={initialOf(name)} className="size-8" />
            <bdi className="min-w-0 leading-snug wrap-anywhere">{name}</bdi>
          </p>
          <p className="text-xs text-muted">
            {[formats.time(start), minutes, formats.longDay(start)].filter(Boolean).join(" · ")}
          </p>
          {reason && (
            <bdi title={reason} className="max-w-full self-start truncate text-sm">
              {reason}
            </bdi>
          )}
          {entry.status === "cancelled" && entry.cancellation_reason && (
            <p className="text-xs wrap-anywhere text-danger">
              {t("docappt_cancel_reason")}: <bdi>{entry.cancellation_reason}</bdi>
            </p>
          )}
        </div>
      </div>
      {children}
    </li>
  );
}
