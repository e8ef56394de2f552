/*
 * Shows a person's calls and, below them, the history of alerts. Both come in as props: the calls
 * as a load whose state `CallLog` deals with, the alerts as a plain list that may be missing. Rows
 * can't be acted on here; an unhandled alert just stands out in bold.
 */
import { firstNameOf } from "@/core/names";
import { useI18n } from "@/i18n/useI18n";
import type { Load } from "@/session/useLoad";
import { TitledCard } from "@/ui/TitledCard";
import { alertOutcomeText, alertTitle } from "../care/alerts";
import type { FamilyAlert, FamilyPanelEntry, KioskCallLogEntry } from "../care/api";
import { CallLog } from "../care/CallLog";
import { formatShortDateTime } from "../care/times";

/**
 * `alerts` is missing while unknown, which is not the same as an empty list.
 */
interface CallsTabProps {
  person: FamilyPanelEntry;
  calls: Load<KioskCallLogEntry[]>;
  alerts?: FamilyAlert[];
  /** That there are none was true a while ago. */
  alertsOutdated: boolean;
}

/**
 * The alert card is left out when the alerts are unknown, or when the list is empty and outdated,
 * since "no alerts" might no longer be true. Alerts that are known still show when outdated.
 */
export function CallsTab({ person, calls, alerts, alertsOutdated }: CallsTabProps) {
  const { t, locale } = useI18n();
  return (
    <>
      <TitledCard title={t("fcalls_title", { name: firstNameOf(person.name) })}>
        <CallLog calls={calls} />
      </TitledCard>
      {alerts && (alerts.length > 0 || !alertsOutdated) && (
        <TitledCard title={t("fam_alerts_history")}>
          <ul className="divide-y">
            {alerts.length === 0 && <li className="text-sm text-muted">{t("alert_history_empty")}</li>}
            {alerts.map((alert) => (
              <li key={alert.id} className="py-2.5">
                <p className="text-sm font-semibold wrap-break-word">{alertTitle(alert, t)}</p>
                <p className="text-xs text-muted">
                  {formatShortDateTime(alert.created_at, locale)} ·{" "}
                  <span className={alert.handled ? undefined : "font-bold text-danger"}>
                    {alertOutcomeText(alert, t)}
                  </span>
                </p>
              </li>
            ))}
          </ul>
        </TitledCard>
      )}
    </>
  );
}
