import { useCallback, useEffect, useState } from "react";
import { API_BASE } from "@/core/backend";
import { headersFor } from "@/core/identity";
import { type BackendAccess, RequestError, request, requestJson } from "@/core/request";
import { getToken } from "@/core/token";
import { useCurrent } from "@/session/useCurrent";

/** A patient who shares the follow-up has measured something. */
export interface DoctorAlert {
  id: string | number;
  patient_id: string | number;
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
const NONE: DoctorAlerts = { unread: 0, items: [] };

/** The alerts as they are once these, or all of them, are read. */
export function withRead({ unread, items }: DoctorAlerts, ids?: DoctorAlert["id"][]): DoctorAlerts {
  const marked = (alert: DoctorAlert) => !ids || ids.includes(alert.id);
  const changed = items.filter((alert) => !alert.read && marked(alert)).length;
  return {
    unread: ids ? Math.max(0, unread - changed) : 0,
    items: items.map((alert) => (marked(alert) ? { ...alert, read: true } : alert)),
  };
}

/** The bell acts for the signed-in doctor, wherever it stands. */
function ownAccess(): BackendAccess | undefined {
  const token = getToken();
  return token ? { apiUrl: API_BASE, authHeaders: headersFor(token) } : undefined;
}

export function useDoctorAlerts() {
  const [alerts, setAlerts] = useState(NONE);
  const current = useCurrent(ownAccess() ?? { apiUrl: API_BASE, authHeaders: {} });

  const load = useCallback(async () => {
    const access = ownAccess();
    if (!access) return;
    const signal = current();
    try {
      const latest = await requestJson<DoctorAlerts>({ ...access, signal }, "/api/doctor/alerts?limit=20");
      if (!signal.aborted) setAlerts({ unread: latest.unread ?? 0, items: latest.items ?? [] });
    } catch {
      // What is on screen stays; the next minute asks again.
    }
  }, [current]);

  useEffect(() => {
    void load();
    const timer = setInterval(load, POLL_MS);
    window.addEventListener(ALERTS_CHANGED_EVENT, load);
    return () => {
      clearInterval(timer);
      window.removeEventListener(ALERTS_CHANGED_EVENT, load);
    };
  }, [load]);

  async function markRead(ids?: DoctorAlert["id"][]) {
    const access = ownAccess();
    if (!access) return;
    setAlerts(withRead(alerts, ids));
    try {
      await request(access, "/api/doctor/alerts/read", { method: "POST", json: ids ? { ids } : {} });
    } catch (error) {
      // Never reached the backend: what this bell has marked is not so.
      if (error instanceof RequestError && error.status === 0) return void load();
    }
    window.dispatchEvent(new Event(ALERTS_CHANGED_EVENT));
  }

  return { alerts, markRead };
}
