import { useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useAction } from "@/session/useAction";
import { useIsOutdated } from "@/session/useIsOutdated";
import { hasFailed, shownOf, useLoad } from "@/session/useLoad";
import { useRefresh } from "@/session/useRefresh";
import {
  type FamilyAlert,
  type FamilyPanelEntry,
  type FamilyPrefs,
  handleAlert,
  listAlerts,
  listPeople,
  putPref,
} from "./api";

const POLL_MS = 30_000;

const withPref = (people: FamilyPanelEntry[], [patientId, change]: [string, FamilyPrefs]) =>
  people.map((person) => (person.patient_id === patientId ? { ...person, ...change } : person));

const withTaken = (alerts: FamilyAlert[], [id]: [FamilyAlert["id"]]) =>
  alerts.map((alert) => (alert.id === id ? { ...alert, handled: true, handled_by_me: true } : alert));

export type FamilyPanel = ReturnType<typeof useFamilyPanel>;

/**
 * The people whom the caregiver looks after and their alerts, kept up to date. `access` is the caregiver's
 * own. A change shows while it is on its way, and is gone again when it fails.
 */
export function useFamilyPanel(access: BackendAccess, alsoRefresh?: () => unknown) {
  const people = useLoad(access, listPeople);
  const [begun, setBegun] = useState(false);
  if (!begun && people.status !== "loading") setBegun(true);
  const alerts = useLoad(begun ? access : undefined, listAlerts);

  async function refresh(stop?: AbortSignal) {
    alsoRefresh?.();
    await people.refresh(stop);
    if (!stop?.aborted) await alerts.refresh(stop);
  }
  const reloadFamilyPanel = () => void refresh();
  useRefresh(
    { refresh, isReading: () => people.isReading() || alerts.isReading() },
    { every: POLL_MS, restsHidden: true, onReturn: true },
  );

  const savePref = useAction(access, putPref, {
    failure: { otherwise: "fcare_save_error", detail: "ignored" },
    repeat: "queue-by-row",
    onDone: (_answer, ...saved) => people.replace((now) => withPref(now, saved)),
    onFailed: reloadFamilyPanel,
  });
  const take = useAction(access, handleAlert, {
    failure: { otherwise: "alert_take_error", detail: "ignored" },
    repeat: "queue-by-row",
    onDone: (_answer, ...taken) => alerts.replace((now) => withTaken(now, taken)),
    onFailed: reloadFamilyPanel,
    reload: reloadFamilyPanel,
  });

  const [knownPeople, knownAlerts] = [shownOf(people), shownOf(alerts)];
  return {
    access,
    /** The first load of the people has ended, well or not. */
    begun,
    /** Both are missing while they are not known: that is neither "nobody" nor "no alerts". */
    people: knownPeople && savePref.pending.reduce(withPref, knownPeople),
    alerts: knownAlerts && take.pending.reduce(withTaken, knownAlerts),
    /** What shows is incomplete or old. */
    failed: hasFailed(people) || hasFailed(alerts),
    /** Nobody knows how the people are by now. */
    outdated: useIsOutdated(people),
    alertsOutdated: useIsOutdated(alerts),
    reloadFamilyPanel,
    saveFamilyPref: (patientId: string, change: FamilyPrefs) => void savePref.run(patientId, change),
    takeAlert: (id: FamilyAlert["id"]) => void take.run(id),
  };
}
