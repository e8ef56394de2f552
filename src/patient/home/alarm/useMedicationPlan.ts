import { useEffect, useMemo, useState } from "react";
import { localToday } from "@/core/dates";
import type { BackendAccess } from "@/core/request";
import {
  announceMedicationsChanged,
  MEDICATIONS_CHANGED_EVENT,
  PLAN_RELOAD_MS,
} from "@/health/medicationReminders";
import { getMedicationPlan, logDose, type MedicationPlan } from "@/health/medications";
import { useAction } from "@/session/useAction";
import { shownOf, useLoad } from "@/session/useLoad";
import { useRefresh } from "@/session/useRefresh";
import { type DueDose, snoozeKey, withoutMarks, withTaken } from "./dueDoses";

/** Doses with the plan's day and the device's. Once either has passed, marking them would mark another day's. */
export interface DatedDoses {
  items: DueDose[];
  planDate: string;
  day: string;
}

async function logDoses(access: BackendAccess, { items, day }: DatedDoses) {
  for (const { medication, dose } of items) {
    if (day !== localToday()) throw new Error("The day ended meanwhile");
    await logDose(access, medication.id, dose.time, true);
  }
}

/** A plan with the device's day on which it was asked for. */
type HeldPlan = MedicationPlan & { day: string };

const readPlan = async (access: BackendAccess): Promise<HeldPlan> => ({
  day: localToday(),
  ...(await getMedicationPlan(access)),
});

const marked = (plan: HeldPlan, { items, planDate }: DatedDoses) =>
  plan.date === planDate ? withTaken(plan, items) : plan;
/** By the device's day: a plan that could not be read again still bears yesterday's date. */
const keysOf = ({ items, day }: DatedDoses) => items.map((item) => `${day} ${snoozeKey(item)}`);

/**
 * Today's plan, read again every minute, when it was changed and when the application comes back into view.
 * What cannot be read leaves the plan as it is, but for yesterday's marks: they would silence today's doses.
 */
export function useMedicationPlan(access: BackendAccess) {
  const load = useLoad(access, readPlan);
  useRefresh(load, { every: PLAN_RELOAD_MS, onReturn: true, event: MEDICATIONS_CHANGED_EVENT });
  const [unsaved, setUnsaved] = useState<string[]>([]);

  const replaceOutdated =
    load.status === "ready" && load.stale && load.data.day !== localToday() && load.replace;
  useEffect(() => {
    if (replaceOutdated) replaceOutdated((plan) => ({ ...withoutMarks(plan), day: localToday() }));
  }, [replaceOutdated]);

  /** They count as taken until a plan arrives that was asked for after the backend's answer. */
  function keepMarked(doses: DatedDoses) {
    load.replace((plan) => marked(plan, doses));
  }
  const logging = useAction(access, logDoses, {
    repeat: "parallel",
    success: "med_alarm_saved",
    failure: { otherwise: "med_alarm_error", detail: "ignored" },
    onDone: (_logged, doses) => keepMarked(doses),
    reload: announceMedicationsChanged,
    onFailed: (_error, doses) => {
      keepMarked(doses);
      setUnsaved((before) => [...before, ...keysOf(doses)]);
      void load.refresh();
    },
  });

  // The plan is read on while an answer is awaited, but knows nothing yet of what is being logged.
  const read = shownOf(load);
  const { pending } = logging;
  const plan = useMemo(
    () => read && pending.reduce((plan, [doses]) => marked(plan, doses), read),
    [read, pending],
  );

  return {
    plan,
    reload: load.refresh,
    markTaken: logging.run,
    /** Whether one of these was answered as taken before, and could not be logged. */
    isUnsaved: (doses: DatedDoses) => keysOf(doses).some((key) => unsaved.includes(key)),
  };
}
