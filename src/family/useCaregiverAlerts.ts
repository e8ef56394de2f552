import { useEffect, useState } from "react";
import { API_BASE } from "@/core/backend";
import { headersFor, personOf } from "@/core/identity";
import { isAborted, RequestError, requestJson } from "@/core/request";
import { MEDICATIONS_CHANGED_EVENT } from "@/health/medicationReminders";
import type { MissedDoseAlert } from "@/session/familyProfile";

const POLL_MS = 300_000;
const NO_ALERTS: MissedDoseAlert[] = [];

/**
 * Doses that the caregiver's relatives missed. They are the caregiver's own, asked with their rights alone:
 * acting for somebody else asks again, but keeps what is known.
 */
export function useCaregiverAlerts(token: string | undefined, targetPatientId?: string): MissedDoseAlert[] {
  const caregiver = token && personOf(headersFor(token));
  const [alerts, setAlerts] = useState({ caregiver, list: NO_ALERTS });

  // biome-ignore lint/correctness/useExhaustiveDependencies: another relative's plan may have changed meanwhile
  useEffect(() => {
    if (!token) return;
    let calling: AbortController | undefined;
    const poll = async () => {
      // An answer from before a dose was marked must not come after the newer one.
      calling?.abort();
      calling = new AbortController();
      const { signal } = calling;
      try {
        const answer = await requestJson<{ alerts?: MissedDoseAlert[] }>(
          { apiUrl: API_BASE, authHeaders: headersFor(token), signal },
          "/api/caregiver/medication-alerts",
        );
        if (!signal.aborted) setAlerts({ caregiver, list: answer?.alerts ?? NO_ALERTS });
      } catch (error) {
        const unreachable = error instanceof RequestError && error.status === 0;
        if (unreachable && !isAborted(error)) console.error("Error fetching medication alerts:", error);
      }
    };
    void poll();
    const timer = setInterval(poll, POLL_MS);
    window.addEventListener(MEDICATIONS_CHANGED_EVENT, poll);
    return () => {
      calling?.abort();
      clearInterval(timer);
      window.removeEventListener(MEDICATIONS_CHANGED_EVENT, poll);
    };
  }, [token, caregiver, targetPatientId]);

  return alerts.caregiver === caregiver ? alerts.list : NO_ALERTS;
}
