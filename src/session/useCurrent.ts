import { useCallback, useEffect, useRef } from "react";
import { personOf } from "@/core/identity";
import type { BackendAccess } from "@/core/request";

/**
 * For actions. Answers a function to call when an action starts; its signal is aborted as soon as
 * the person or the subject changes or the screen closes. After every wait an action looks at
 * `signal.aborted` before it writes anything; a request that only reads also takes the signal.
 *
 *     const current = useCurrent(access, patientId);
 *     async function save() {
 *       const signal = current();
 *       await saveNote(access, patientId, note);
 *       if (signal.aborted) return;
 *       notify(t("saved"), "success");
 *     }
 */
export function useCurrent(access: BackendAccess, ...subject: readonly unknown[]): () => AbortSignal {
  const key = JSON.stringify([personOf(access.authHeaders), ...subject]);
  const life = useRef({ key, controller: new AbortController() });

  if (life.current.key !== key) {
    life.current.controller.abort();
    life.current = { key, controller: new AbortController() };
  }

  useEffect(() => {
    // Effects run twice in development: the second mount needs a signal that still counts.
    if (life.current.controller.signal.aborted) life.current.controller = new AbortController();
    return () => life.current.controller.abort();
  }, []);

  return useCallback(() => life.current.controller.signal, []);
}
