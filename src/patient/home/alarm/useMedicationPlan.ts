import { type SetStateAction, useCallback, useEffect, useRef, useState } from "react";
import type { BackendAccess } from "@/core/request";
import { MEDICATIONS_CHANGED_EVENT, PLAN_RELOAD_MS } from "@/health/medicationReminders";
import { getMedicationPlan, type MedicationPlan } from "@/health/medications";

interface HeldPlan {
  plan?: MedicationPlan;
  reload: () => void;
  change: (change: SetStateAction<MedicationPlan | undefined>) => void;
  /** Runs an action during which no answer replaces the plan: it would not know yet what the action does. */
  whileHeld: (action: () => Promise<void>) => Promise<void>;
}

/**
 * Today's plan, read again every minute, when it was changed and when the application comes back into view.
 * What cannot be read leaves the plan as it is.
 */
export function useMedicationPlan(access: BackendAccess): HeldPlan {
  const [plan, setPlan] = useState<MedicationPlan>();
  const latest = useRef(access);
  latest.current = access;
  const calling = useRef<AbortController>(undefined);
  const holding = useRef(0);

  const reload = useCallback(async () => {
    if (holding.current) return;
    calling.current?.abort();
    calling.current = new AbortController();
    const { signal } = calling.current;
    try {
      const next = await getMedicationPlan({ ...latest.current, signal });
      if (!signal.aborted) setPlan(next);
    } catch {
      // The next reading is a minute away.
    }
  }, []);

  const whileHeld = useCallback(async (action: () => Promise<void>) => {
    calling.current?.abort();
    holding.current++;
    try {
      await action();
    } finally {
      holding.current--;
    }
  }, []);

  useEffect(() => {
    void reload();
    const reloadWhenVisible = () => {
      if (document.visibilityState === "visible") void reload();
    };
    const timer = setInterval(reload, PLAN_RELOAD_MS);
    window.addEventListener(MEDICATIONS_CHANGED_EVENT, reload);
    document.addEventListener("visibilitychange", reloadWhenVisible);
    return () => {
      calling.current?.abort();
      clearInterval(timer);
      window.removeEventListener(MEDICATIONS_CHANGED_EVENT, reload);
      document.removeEventListener("visibilitychange", reloadWhenVisible);
    };
  }, [reload]);

  return { plan, reload, change: setPlan, whileHeld };
}
