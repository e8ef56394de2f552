import { BellOff, Plus } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import type { Load } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { EmptyState } from "@/ui/EmptyState";
import { SearchField } from "@/ui/fields/SearchField";
import { SelectField } from "@/ui/fields/SelectField";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { ScreenHeader } from "@/ui/ScreenHeader";
import { Tabs } from "@/ui/Tabs";
import { AlertRow } from "./AlertRow";
import { type AlertFilter, alertsPassing, NO_FILTER } from "./alerts";
import type { MedicalAlert } from "./api";

interface AlertListProps {
  alerts: Load<MedicalAlert[]>;
  filter: AlertFilter;
  onFilter: (filter: AlertFilter) => void;
  onToggle: (alert: MedicalAlert, active: boolean) => void;
  onNew: () => void;
}

const ACTIVITIES = ["all", "active", "inactive"] as const;

export function AlertList({ alerts, filter, onFilter, onToggle, onNew }: AlertListProps) {
  const { t } = useI18n();
  const shown = alerts.status === "ready" ? alertsPassing(alerts.data, filter) : [];
  const newAlert = (
    <Button icon={Plus} onClick={onNew}>
      {t("medalerts_new")}
    </Button>
  );

  function list(all: MedicalAlert[]) {
    return (
      <>
        <div className="grid items-end gap-3 p-4 sm:grid-cols-[1fr_12rem] sm:p-5">
          <Tabs
            label={t("medalerts_mine_title")}
            value={filter.tab}
            onChange={(tab) => onFilter({ ...filter, tab })}
            className="col-span-full -m-1 flex-wrap"
            tabs={ACTIVITIES.map((tab) => ({
              value: tab,
              label: t(`medalerts_filter_${tab}`, {
                count: alertsPassing(all, { ...NO_FILTER, tab }).length,
              }),
            }))}
          />
          <SearchField
            label={t("medalerts_search_ph")}
            value={filter.search}
            onChange={(search) => onFilter({ ...filter, search })}
          />
          <SelectField
            label={t("medalerts_status")}
            value={filter.status}
            onChange={(status) => onFilter({ ...filter, status })}
            options={ACTIVITIES.map((value) => ({ value, label: t(`medalerts_status_${value}`) }))}
          />
        </div>
        {shown.length === 0 ? (
          <EmptyState
            icon={BellOff}
            title={t("medalerts_none")}
            text={t("medalerts_none_hint")}
            action={newAlert}
          />
        ) : (
          <ul className="divide-y divide-line">
            {shown.map((alert) => (
              <AlertRow key={alert.id} alert={alert} onToggle={(active) => onToggle(alert, active)} />
            ))}
          </ul>
        )}
        <p role="status" className="px-5 py-3 text-xs text-muted">
          {t("medalerts_showing", { shown: shown.length, total: all.length })}
        </p>
      </>
    );
  }

  return (
    <>
      <ScreenHeader title={t("medalerts_mine_title")} subtitle={t("medalerts_mine_sub")} actions={newAlert} />
      <Card className="divide-y divide-line">
        {alerts.status === "loading" && <LoadingState label={t("medalerts_loading")} />}
        {alerts.status === "failed" && (
          <LoadFailed message={t("medalerts_error_load")} onRetry={alerts.reload} />
        )}
        {alerts.status === "ready" && list(alerts.data)}
      </Card>
    </>
  );
}
