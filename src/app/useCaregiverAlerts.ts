import { useEffect, useState } from "react";
import { API_BASE } from "@/core/backend";
import { headersFor, personOf } from "@/core/identity";
import { isAborted, RequestError, requestJson } from "@/core/request";
import type { MissedDoseAlert } from "@/session/familyProfile";
import { MEDICATIONS_CHANGED_EVENT } from "@/session/medicationReminders";

const POLL_MS = 300_000;
const NO_ALERTS: MissedDoseAlert[] = [];

/** Doses that the caregiver's relatives missed. Asked with the caregiver's own rights alone. */
export function useCaregiverAlerts(token: string | undefined, targetPatientId?: string): MissedDoseAlert[] {
  const person = token && personOf(headersFor(token, targetPatientId));
  const [alerts, setAlerts] = useState({ person, list: NO_ALERTS });

  useEffect(() => {
    if (!token) return;
    const calling = new AbortController();
    const poll = async () => {
      try {
        const answer = await requestJson<{ alerts?: MissedDoseAlert[] }>(
          { apiUrl: API_BASE, authHeaders: headersFor(token) },
          "/api/caregiver/medication-alerts",
          { signal: calling.signal },
        );
        if (!calling.signal.aborted) setAlerts({ person, list: answer?.alerts ?? NO_ALERTS });
      } catch (error) {
        const unreachable = error instanceof RequestError && error.status === 0;
        if (unreachable && !isAborted(error)) console.error("Error fetching medication alerts:", error);
      }
    };
    void poll();
    const timer = setInterval(poll, POLL_MS);
    window.addEventListener(MEDICATIONS_CHANGED_EVENT, poll);
    return () => {
      calling.abort();
      clearInterval(timer);
      window.removeEventListener(MEDICATIONS_CHANGED_EVENT, poll);
    };
  }, [token, person]);

  return person && alerts.person === person ? alerts.list : NO_ALERTS;
}
