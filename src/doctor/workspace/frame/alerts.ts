import type { RecordId } from "@/core/ids";
import { type BackendAccess, listOf, ownAccess, request, requestJson } from "@/core/request";
import { useAction } from "@/session/useAction";
import { hasFailed, shownOf, useLoad } from "@/session/useLoad";
import { useRefresh } from "@/session/useRefresh";

/** A patient who shares the follow-up has measured something. */
export interface DoctorAlert {
  id: RecordId;
  patient_id: RecordId;
  patient_name: string;
  kind: "blood_pressure" | "glucose" | "weight";
  display: string;
  created_at: string;
  read: boolean;
}

/** `unread` counts all of them, `items` are only the latest. */
export interface DoctorAlerts {
  unread: number;
  items: DoctorAlert[];
}

/** Raised when alerts were marked as read: several bells can be on the page at once. */
const ALERTS_CHANGED_EVENT = "telau:doctor-alerts-changed";
const POLL_MS = 60_000;

/** The alerts as they are once these, or all of them, are read. */
function withRead({ unread, items }: DoctorAlerts, ids?: DoctorAlert["id"][]): DoctorAlerts {
  const marked = (alert: DoctorAlert) => !ids || ids.includes(alert.id);
  const changed = items.filter((alert) => !alert.read && marked(alert)).length;
  return {
    unread: ids ? Math.max(0, unread - changed) : 0,
    items: items.map((alert) => (marked(alert) ? { ...alert, read: true } : alert)),
  };
}

async function listAlerts(access: BackendAccess): Promise<DoctorAlerts> {
  const latest = await requestJson<Partial<DoctorAlerts>>(access, "/api/doctor/alerts", {
    query: { limit: 20 },
  });
  return { unread: latest.unread ?? 0, items: listOf(latest.items) };
}

const markAlertsRead = (access: BackendAccess, ids?: DoctorAlert["id"][]) =>
  request(access, "/api/doctor/alerts/read", { method: "POST", json: { ids } });

const tellAllBells = () => window.dispatchEvent(new Event(ALERTS_CHANGED_EVENT));

/** The bell acts for the signed-in doctor, wherever it stands. */
export function useDoctorAlerts() {
  const access = ownAccess();
  const alerts = useLoad(access, listAlerts);
  // A mark that was not recorded shows by itself: the alert is unread again.
  const marking = useAction(access, markAlertsRead, {
    repeat: "parallel",
    failure: () => "",
    reload: tellAllBells,
    onFailed: tellAllBells,
  });
  useRefresh(alerts, { every: POLL_MS, event: ALERTS_CHANGED_EVENT, paused: marking.busy });

  function markRead(ids?: DoctorAlert["id"][]) {
    alerts.replace((now) => withRead(now, ids));
    return marking.run(ids);
  }

  return {
    /** Missing until they are known. */
    alerts: shownOf(alerts),
    /** While they can't be loaded. */
    retry: hasFailed(alerts) ? () => void alerts.refresh() : undefined,
    markRead,
  };
}
