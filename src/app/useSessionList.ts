import { useCallback, useEffect, useRef, useState } from "react";
import { personOf } from "@/core/identity";
import { type BackendAccess, RequestError } from "@/core/request";
import { listSessions } from "@/patient/assistant/api";
import type { ChatSession } from "@/patient/assistant/conversation";

/** The patient's stored conversations. A list that can't be read again stays as it was. */
export function useSessionList(access: BackendAccess | undefined, onSignedOut: () => void) {
  const person = access && personOf(access.authHeaders);
  const [list, setList] = useState<{ person?: string; sessions: ChatSession[] }>({ sessions: [] });
  const newest = useRef<AbortController>(undefined);
  const latest = useRef({ access, person, onSignedOut });
  latest.current = { access, person, onSignedOut };

  const reloadSessions = useCallback(async () => {
    newest.current?.abort();
    const { access, person } = latest.current;
    if (!access) return;
    const calling = new AbortController();
    newest.current = calling;
    try {
      const sessions = await listSessions({ ...access, signal: calling.signal });
      if (!calling.signal.aborted) setList({ person, sessions });
    } catch (error) {
      if (calling.signal.aborted) return;
      if (error instanceof RequestError && error.status === 401) latest.current.onSignedOut();
      else console.error("Error fetching sessions:", error);
    }
  }, []);

  useEffect(() => {
    if (!person) return;
    void reloadSessions();
    return () => newest.current?.abort();
  }, [person, reloadSessions]);

  const dropSession = (id: string) =>
    setList((now) => ({ ...now, sessions: now.sessions.filter((session) => session.id !== id) }));

  return { sessions: person && list.person === person ? list.sessions : [], reloadSessions, dropSession };
}
