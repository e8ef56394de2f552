import { CalendarDays, Plus } from "lucide-react";
import { memo, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { CancelAppointmentModal } from "@/listing/appointment/CancelAppointmentModal";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { EmptyState } from "@/ui/EmptyState";
import { Chip, ChipRow } from "@/ui/fields/Chip";
import { SearchField } from "@/ui/fields/SearchField";
import { LoadingState } from "@/ui/LoadingState";
import { LongList } from "@/ui/LongList";
import { AppointmentActions } from "./AppointmentActions";
import { AppointmentRow } from "./AppointmentRow";
import { type AgendaEntry, AgendaStatusFilters, patientNameOf, startOf, statusLabel } from "./agenda";
import { type ListFilter, listedEntries, withStatus } from "./filters";
import { agendaFormats } from "./formats";
import type { Agenda } from "./useAgenda";

interface AppointmentListProps {
  agenda: Agenda;
  entries: readonly AgendaEntry[];
  filter: ListFilter;
  onFocus: (change: Partial<ListFilter>) => void;
  onNew: () => void;
}

/** The appointments with their search, where each is confirmed, closed or cancelled. */
export const AppointmentList = memo(function AppointmentList({
  agenda,
  entries,
  filter,
  onFocus,
  onNew,
}: AppointmentListProps) {
  const { t, locale } = useI18n();
  const [cancelling, setCancelling] = useState<AgendaEntry>();
  const listed = listedEntries(entries, filter);

  const { longDay, time } = agendaFormats(locale);
  const described = (entry: AgendaEntry) =>
    [patientNameOf(entry) || t("docappt_patient"), longDay(startOf(entry)), time(startOf(entry))].join(" · ");

  return (
    <>
      <SearchField
        deferred
        label={t("docappt_search_ph")}
        value={filter.search}
        onChange={(search) => onFocus({ search })}
      />
      <ChipRow label={t("acc_status")} labelHidden>
        {AgendaStatusFilters.map((status) => (
          <Chip key={status} pressed={status === filter.status} onClick={() => onFocus({ status })}>
            {status === "all" ? t("docappt_filter_all") : statusLabel(t, status)} (
            {withStatus(entries, status).length})
          </Chip>
        ))}
      </ChipRow>
      {/* The rows keep their room during a load: the doctor is still at the same place afterwards. */}
      <div className="grid grid-cols-1 items-start *:col-start-1 *:row-start-1">
        {agenda.loading && <LoadingState label={t("docappt_loading")} className="sticky top-1/3" />}
        <div className={classes(agenda.loading && "invisible")}>
          {listed.length === 0 ? (
            <EmptyState
              icon={CalendarDays}
              title={t("docappt_empty")}
              text={t("docappt_empty_hint")}
              action={
                <Button variant="soft" icon={Plus} onClick={onNew}>
                  {t("docappt_new")}
                </Button>
              }
            />
          ) : (
            <LongList items={listed} rowHeight={10} className="flex flex-col gap-3">
              {(entry) => (
                <AppointmentRow key={entry.id} entry={entry}>
                  <AppointmentActions entry={entry} agenda={agenda} onCancel={() => setCancelling(entry)} />
                </AppointmentRow>
              )}
            </LongList>
          )}
        </div>
      </div>
      <CancelAppointmentModal
        isDoctor
        isOpen={Boolean(cancelling)}
        subtitle={cancelling && described(cancelling)}
        hideReason={cancelling?.manual}
        submitting={cancelling && agenda.statusToBe(cancelling) !== undefined}
        onConfirm={(reason) => cancelling && void agenda.change(cancelling, "cancelled", reason)}
        onClose={() => setCancelling(undefined)}
      />
    </>
  );
});
