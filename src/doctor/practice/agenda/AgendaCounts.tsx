import { CalendarCheck, CalendarX, Clock, UserRoundCheck } from "lucide-react";
import { useMemo } from "react";
import { parseDocDate } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import { useToday } from "@/session/useClock";
import { FigureCard } from "@/ui/FigureCard";
import { LinkButton } from "@/ui/LinkButton";
import type { AgendaEntry } from "./agenda";
import { agendaCounts } from "./filters";

interface AgendaCountsProps {
  /** The whole agenda, whatever is filtered. */
  entries: readonly AgendaEntry[];
  onHistory: () => void;
}

export function AgendaCounts({ entries, onHistory }: AgendaCountsProps) {
  const { t } = useI18n();
  const today = useToday();
  const counts = useMemo(() => agendaCounts(entries, parseDocDate(today)), [entries, today]);
  return (
    <div className="grid grid-cols-2 gap-3 lg:grid-cols-4">
      <FigureCard label={t("docappt_stat_pending")} value={counts.pending} icon={Clock} tone="warning">
        {t("docappt_sub_pending")}
      </FigureCard>
      <FigureCard
        label={t("docappt_stat_confirmed")}
        value={counts.confirmed}
        icon={CalendarCheck}
        tone="success"
      >
        {t("docappt_sub_week", { n: counts.confirmedThisWeek })}
      </FigureCard>
      <FigureCard
        label={t("docappt_stat_today")}
        value={counts.attendedToday}
        icon={UserRoundCheck}
        tone="brand"
      >
        <LinkButton className="-my-3 text-xs" onClick={onHistory}>
          {t("docappt_sub_history")}
        </LinkButton>
      </FigureCard>
      <FigureCard
        label={t("docappt_stat_cancelled")}
        value={counts.cancelledThisMonth}
        icon={CalendarX}
        tone="danger"
      >
        {t("docappt_sub_month")}
      </FigureCard>
    </div>
  );
}
