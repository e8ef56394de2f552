import { useEffect } from "react";
import type { BackendAccess } from "@/core/request";
import { shownOf, useLoad } from "@/session/useLoad";
import { useRetry } from "@/session/useRefresh";
import { listSessions } from "./api";
import type { ChatSession } from "./conversation";

const NONE: ChatSession[] = [];

/** The patient's stored conversations. A list that can't be read again stays as it was. */
export function useSessionList(access: BackendAccess | undefined) {
  const list = useLoad(access, listSessions);
  useRetry(list);
  const error = list.status === "failed" ? list.error : undefined;
  useEffect(() => {
    if (error) console.error("Error fetching sessions:", error);
  }, [error]);

  function dropSession(id: string) {
    if (list.status === "ready") list.replace((now) => now.filter((session) => session.id !== id));
    else list.reload();
  }
  const sessions = shownOf(list) ?? NONE;
  return { sessions, reloadSessions: list.reload, dropSession };
}
