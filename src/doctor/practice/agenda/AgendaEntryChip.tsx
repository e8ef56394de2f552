import { useAutoTranslate } from "@/i18n/autoTranslate";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { hueClass } from "@/ui/display/hue";
import { type AgendaEntry, kindOf, patientNameOf, startOf } from "./agenda";
import { agendaFormats } from "./formats";

/** An appointment in one line: kind, hour and name. Its surroundings give the size of the text. */
export function AgendaEntryChip({ entry, className }: { entry: AgendaEntry; className?: string }) {
  const { t, locale } = useI18n();
  const translate = useAutoTranslate();
  const name = patientNameOf(entry) || translate(entry.reason ?? "") || t("docappt_patient");
  return (
    <span title={name} className={classes("flex min-w-0 items-center gap-x-1 overflow-hidden", className)}>
      <span className={classes("size-2 shrink-0 rounded-[2px] bg-hue", hueClass(kindOf(entry).hue))} />
      <span className="shrink-0 font-semibold">{agendaFormats(locale).time(startOf(entry))}</span>{" "}
      <bdi className={classes("truncate", entry.status === "cancelled" && "text-muted line-through")}>
        {name}
      </bdi>
    </span>
  );
}
