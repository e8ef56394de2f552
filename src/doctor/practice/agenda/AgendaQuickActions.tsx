import { CalendarClock, CalendarPlus, CalendarSync, Link2, ListChecks, Settings2 } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Shortcuts } from "@/ui/Shortcuts";
import { TitledCard } from "@/ui/TitledCard";

interface AgendaQuickActionsProps {
  onNew: () => void;
  onManage: () => void;
  onSync: () => void;
  /** Without it, what leaves the agenda is not offered. */
  onNavigate?: (screen: string) => void;
}

export function AgendaQuickActions({ onNew, onManage, onSync, onNavigate }: AgendaQuickActionsProps) {
  const { t } = useI18n();
  const leadsTo = (screen: string) => onNavigate && (() => onNavigate(screen));
  const actions = [
    { label: t("docappt_qa_new"), icon: CalendarPlus, run: onNew },
    { label: t("docappt_qa_blocks"), icon: CalendarClock, run: leadsTo("schedule") },
    { label: t("docappt_qa_manage"), icon: ListChecks, run: onManage },
    { label: t("docappt_qa_link"), icon: Link2, run: leadsTo("booking-link") },
    { label: t("docappt_qa_sync"), icon: CalendarSync, run: onSync },
    { label: t("docappt_qa_availability"), icon: Settings2, run: leadsTo("schedule") },
  ];
  return (
    <TitledCard title={t("docappt_quick")} className="md:max-xl:col-span-2">
      <Shortcuts items={actions.flatMap(({ run, ...action }) => (run ? { ...action, run } : []))} />
    </TitledCard>
  );
}
