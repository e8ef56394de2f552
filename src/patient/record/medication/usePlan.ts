import { type BackendAccess, isRefusal } from "@/core/request";
import { type MedicationDose, setDoseTaken } from "@/health/doses";
import {
  announceMedicationsChanged,
  MEDICATIONS_CHANGED_EVENT,
  PLAN_RELOAD_MS,
} from "@/health/medicationReminders";
import { getMedicationPlan, logDose, type Medication } from "@/health/medications";
import { useAction } from "@/session/useAction";
import { useToday } from "@/session/useClock";
import { useLoad } from "@/session/useLoad";
import { useRefresh } from "@/session/useRefresh";

type Mark = [id: Medication["id"], time: MedicationDose["time"], taken: boolean];

/** Any answer is announced, a refusal too: whoever shows the plan then reads what really holds. */
async function sendMark(access: BackendAccess, ...mark: Mark) {
  try {
    await logDose(access, ...mark);
    announceMedicationsChanged();
  } catch (error) {
    if (isRefusal(error)) announceMedicationsChanged();
    throw error;
  }
}

/** Today's plan. A dose is marked on screen at once, and unmarked again when that could not be stored. */
export function usePlan(access: BackendAccess) {
  // Yesterday's marks would read as doses taken today: they go at midnight, whether or not a new plan comes.
  const today = useToday();
  const plan = useLoad(access, (access, _day) => getMedicationPlan(access), today);

  function show(...[id, time, taken]: Mark) {
    plan.replace(({ date, reminders }) => ({
      date,
      reminders: reminders.map((one) => (one.id === id ? setDoseTaken(one, time, taken) : one)),
    }));
  }

  const log = useAction(access, sendMark, {
    failure: "health_save_error",
    repeat: "queue-by-row",
    subject: today,
    onFailed(error, id, time, taken) {
      show(id, time, !taken);
      if (!isRefusal(error)) void plan.refresh();
    },
  });
  // An answer that knows the first of two quick marks would take the second one back.
  // The backend's day need not begin with this device's, and others mark doses too.
  useRefresh(plan, {
    every: PLAN_RELOAD_MS,
    restsHidden: true,
    event: MEDICATIONS_CHANGED_EVENT,
    onReturn: true,
    paused: log.busy,
  });

  function markDose(...mark: Mark) {
    show(...mark);
    void log.run(...mark);
  }
  return { plan, markDose };
}
