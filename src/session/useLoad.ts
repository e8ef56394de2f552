import { type SetStateAction, useCallback, useEffect, useRef, useState } from "react";
import { personOf } from "@/core/identity";
import { type BackendAccess, isAborted, RequestError } from "@/core/request";

/** What a loader gets: who asks, and the signal that calls the request off. */
export interface LoadAccess extends BackendAccess {
  signal: AbortSignal;
}

/** `last` is what was loaded before a reload failed, for screens that rather show that than nothing. */
export type Load<T> =
  | { status: "loading"; last?: T; reload: () => void }
  | {
      status: "ready";
      data: T;
      reloading: boolean;
      reload: () => void;
      replace: (change: SetStateAction<T>) => void;
    }
  /** `missing`: the backend answered that there is nothing there (404). */
  | { status: "failed"; missing: boolean; error: RequestError; last?: T; reload: () => void };

type Outcome<T> = { key: string; attempt: number } & ({ data: T } | { error: RequestError; last?: T });

const lastOf = <T>(outcome: Outcome<T>) => ("data" in outcome ? outcome.data : outcome.last);

/**
 * Reads something from the backend for one person and one subject. Under another person or subject
 * it starts anew: no old data shows, not for a single frame, and a late answer is dropped.
 * `reload` keeps the data on screen while it is read again. A refreshed token reloads nothing.
 * Without `access` nothing is asked and it stays "loading".
 *
 *     const record = useLoad(access, getRecord, patientId);
 */
export function useLoad<T, Subject extends readonly unknown[]>(
  access: BackendAccess | undefined,
  loader: (access: LoadAccess, ...subject: Subject) => Promise<T>,
  ...subject: Subject
): Load<T> {
  const key = access && JSON.stringify([access.apiUrl, personOf(access.authHeaders), ...subject]);
  const [attempt, setAttempt] = useState(0);
  const [outcome, setOutcome] = useState<Outcome<T>>();
  const latest = useRef({ access, loader, subject });
  latest.current = { access, loader, subject };
  // Forgotten for good: whoever comes back to a key must not meet what was refused there before.
  if (outcome && outcome.key !== key) setOutcome(undefined);

  // The key stands for person and subject; the rest is read when the request starts.
  useEffect(() => {
    const { access, loader, subject } = latest.current;
    if (!access || !key) return;
    const calling = new AbortController();
    loader({ ...access, signal: calling.signal }, ...subject).then(
      (data) => {
        if (!calling.signal.aborted) setOutcome({ key, attempt, data });
      },
      (error) => {
        if (calling.signal.aborted || isAborted(error)) return;
        if (!(error instanceof RequestError)) console.error("Could not read an answer:", error);
        const reason =
          error instanceof RequestError ? error : new RequestError(0, undefined, undefined, { cause: error });
        setOutcome((now) => ({
          key,
          attempt,
          error: reason,
          last: now?.key === key ? lastOf(now) : undefined,
        }));
      },
    );
    return () => calling.abort();
  }, [key, attempt]);

  const reload = useCallback(() => setAttempt((count) => count + 1), []);
  const replace = useCallback(
    (change: SetStateAction<T>) =>
      setOutcome((now) => {
        if (!now || now.key !== key || !("data" in now)) return now;
        return { ...now, data: typeof change === "function" ? (change as (data: T) => T)(now.data) : change };
      }),
    [key],
  );

  const current = key && outcome?.key === key ? outcome : undefined;
  const reloading = current?.attempt !== attempt;
  if (current && "data" in current)
    return { status: "ready", data: current.data, reloading, reload, replace };
  const last = current?.last;
  if (current && !reloading) {
    return { status: "failed", missing: current.error.status === 404, error: current.error, last, reload };
  }
  return { status: "loading", last, reload };
}
