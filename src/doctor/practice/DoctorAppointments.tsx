import { Plus, RotateCw } from "lucide-react";
import { useRef, useState } from "react";
import type { BackendAccess } from "@/core/request";
import { DoctorTabs } from "@/doctor/workspace/DoctorTabs";
import { useI18n } from "@/i18n/useI18n";
import { useNewDay } from "@/session/useClock";
import { Button } from "@/ui/Button";
import { useWideScreen } from "@/ui/display/useWideScreen";
import { LoadingState } from "@/ui/LoadingState";
import { Notice } from "@/ui/Notice";
import { Screen } from "@/ui/Screen";
import { AgendaCalendarPanel } from "./agenda/AgendaCalendarPanel";
import { AgendaCounts } from "./agenda/AgendaCounts";
import { AgendaQuickActions } from "./agenda/AgendaQuickActions";
import { AppointmentList } from "./agenda/AppointmentList";
import { FilterPanel } from "./agenda/FilterPanel";
import { type AgendaFocus, firstFocus } from "./agenda/filters";
import { KindPanel } from "./agenda/KindPanel";
import { NewAppointmentPage } from "./agenda/NewAppointmentPage";
import { useAgenda } from "./agenda/useAgenda";

interface DoctorAppointmentsProps extends BackendAccess {
  onBack?: () => void;
  onNavigate?: (screen: string) => void;
}

/** The doctor's agenda: what patients booked and what the doctor wrote down, in a calendar and a list. */
export function DoctorAppointments({ onBack, onNavigate, ...access }: DoctorAppointmentsProps) {
  const { t } = useI18n();
  const isWide = useWideScreen();
  const agenda = useAgenda(access);
  const { entries } = agenda;
  useNewDay(agenda.refresh);
  const [focus, setFocus] = useState(firstFocus);
  const [formOpen, setFormOpen] = useState(false);
  const list = useRef<HTMLDivElement>(null);

  const refocus = (change: Partial<AgendaFocus>) => setFocus((now) => ({ ...now, ...change }));
  const openForm = () => setFormOpen(true);

  function showHistory() {
    refocus({ status: "completed", day: undefined });
    list.current?.scrollIntoView({ behavior: "smooth", block: "start" });
  }

  function showUpcoming() {
    refocus({ view: "agenda" });
    window.scrollTo({ top: 0, behavior: "smooth" });
  }

  return (
    <main>
      <Screen
        title={t("docappt_title")}
        subtitle={t("docappt_banner_sub")}
        onBack={isWide ? undefined : onBack}
        maxWidth="7xl"
        actions={
          <>
            <Button variant="secondary" icon={RotateCw} loading={agenda.loading} onClick={agenda.refresh}>
              {t("docappt_refresh")}
            </Button>
            <Button icon={Plus} onClick={openForm}>
              {t("docappt_new")}
            </Button>
          </>
        }
      >
        {/* They stay in view: the row that they answer may be far down the list. */}
        <div className="sticky top-20 z-30 flex flex-col gap-2 empty:hidden">
          {agenda.error && <Notice tone="danger">{agenda.error}</Notice>}
          {agenda.success && <Notice tone="success">{agenda.success}</Notice>}
        </div>
        {!entries && agenda.loading && <LoadingState label={t("docappt_loading")} />}
        {entries && (
          <div className="grid items-start gap-4 xl:grid-cols-[minmax(0,1fr)_19rem]">
            <div className="flex min-w-0 flex-col gap-4">
              <AgendaCounts entries={entries} onHistory={showHistory} />
              <AgendaCalendarPanel entries={entries} focus={focus} onFocus={refocus} />
              <div ref={list} id="docappt-list" className="flex scroll-mt-24 flex-col gap-3">
                <AppointmentList
                  agenda={agenda}
                  entries={entries}
                  focus={focus}
                  onFocus={refocus}
                  onNew={openForm}
                />
              </div>
            </div>
            <div className="grid min-w-0 items-start gap-4 md:max-xl:grid-cols-2">
              <FilterPanel cursor={focus.cursor} onApply={refocus} />
              <KindPanel kinds={focus.kinds} onChange={(kinds) => refocus({ kinds })} />
              <AgendaQuickActions
                onNew={openForm}
                onManage={showUpcoming}
                onSync={agenda.download}
                onNavigate={onNavigate}
              />
            </div>
          </div>
        )}
      </Screen>
      <NewAppointmentPage agenda={agenda} open={formOpen} onClose={() => setFormOpen(false)} />
      {onNavigate && (
        <DoctorTabs activeTab="agenda" onNavigate={(screen) => screen !== "agenda" && onNavigate(screen)} />
      )}
    </main>
  );
}
