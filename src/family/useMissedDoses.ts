import { useEffect, useRef } from "react";
import { accessWith, type BackendAccess, listOf, requestJson } from "@/core/request";
import { MEDICATIONS_CHANGED_EVENT } from "@/health/medicationReminders";
import type { MissedDoseAlert } from "@/session/familyProfile";
import { hasFailed, shownOf, useLoad } from "@/session/useLoad";
import { useRefresh } from "@/session/useRefresh";

const POLL_MS = 300_000;

async function listMissedDoses(access: BackendAccess) {
  const answer = await requestJson<{ alerts?: MissedDoseAlert[] } | undefined>(
    access,
    "/api/caregiver/medication-alerts",
  );
  return listOf(answer?.alerts);
}

/**
 * Doses that the caregiver's relatives missed. They are the caregiver's own, asked with their rights alone:
 * acting for somebody else asks again, but keeps what is known.
 */
export function useMissedDoses(token: string | undefined, targetPatientId?: string) {
  const alerts = useLoad(token ? accessWith(token) : undefined, listMissedDoses);
  useRefresh(alerts, { every: POLL_MS, event: MEDICATIONS_CHANGED_EVENT });

  const { refresh } = alerts;
  const actedFor = useRef(targetPatientId);
  useEffect(() => {
    if (actedFor.current !== targetPatientId) void refresh();
    actedFor.current = targetPatientId;
  }, [targetPatientId, refresh]);

  return {
    medicationAlerts: shownOf(alerts),
    retryMedicationAlerts: hasFailed(alerts) ? () => void refresh() : undefined,
  };
}
