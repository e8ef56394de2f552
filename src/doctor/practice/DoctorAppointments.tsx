/*
 * Draws the agenda screen around one useAgenda state, which the notices, the board and the form
 * for a new appointment share. The header button and the board open the same form through
 * openForm. A refresh comes from the header button or from useNewDay, and both call
 * agenda.refresh.
 */
import { Plus, RotateCw } from "lucide-react";
import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import { DoctorTabs } from "@/doctor/workspace/DoctorTabs";
import { useI18n } from "@/i18n/useI18n";
import { useNewDay } from "@/session/useClock";
import { Button } from "@/ui/Button";
import { useWideScreen } from "@/ui/display/useWideScreen";
import { LoadingState } from "@/ui/LoadingState";
import { Notice } from "@/ui/Notice";
import { Screen } from "@/ui/Screen";
import { AgendaBoard } from "./agenda/AgendaBoard";
import { NewAppointmentPage } from "./agenda/NewAppointmentPage";
import { useAgenda } from "./agenda/useAgenda";

interface DoctorAppointmentsProps extends BackendAccess {
  /**
   * Takes effect only on narrow screens; on wide ones the Screen gets undefined in its place.
   */
  onBack?: () => void;
  /**
   * Without it the tab bar isn't drawn. The bar's own "agenda" tab is swallowed, so pressing the
   * tab one is on doesn't navigate.
   */
  onNavigate?: (screen: string) => void;
}

/** The doctor's agenda: what patients booked and what the doctor wrote down, in a calendar and a list. */
export function DoctorAppointments({ onBack, onNavigate, ...access }: DoctorAppointmentsProps) {
  const { t } = useI18n();
  const isWide = useWideScreen();
  // Call this once here and pass the result down: the board and the form must work on the same
  // agenda whose notices are drawn above. LoadingState appears only while there are no entries
  // yet; a later refresh leaves the board in view and shows its progress on the button.
  const agenda = useAgenda(access);
  useNewDay(agenda.refresh);
  // The form's page stays rendered and is told by `open` whether to show.
  const [formOpen, setFormOpen] = useState(false);
  const openForm = () => setFormOpen(true);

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
          {agenda.incomplete && <Notice tone="danger">{t("docappt_error_load_manual")}</Notice>}
          {agenda.success && <Notice tone="success">{agenda.success}</Notice>}
        </div>
        {!agenda.entries && agenda.loading && <LoadingState label={t("docappt_loading")} />}
        <AgendaBoard agenda={agenda} onNew={openForm} onNavigate={onNavigate} />
      </Screen>
      <NewAppointmentPage agenda={agenda} open={formOpen} onClose={() => setFormOpen(false)} />
      {onNavigate && (
        <DoctorTabs activeTab="agenda" onNavigate={(screen) => screen !== "agenda" && onNavigate(screen)} />
      )}
    </main>
  );
}
