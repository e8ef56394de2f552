import { useEffect, useEffectEvent, useState } from "react";
import type { BackendAccess } from "@/core/request";
import { type Load, useLoad } from "@/session/useLoad";
import { useEachDay } from "@/session/useRefresh";
import { getWeekSummary, listCallLog, listCaregivers } from "./api";

export type PersonList = "week" | "calls" | "caregivers";

/** A person's lists, each read when it opens. The week is read once a day; the others at every opening. */
export function usePersonLists(access: BackendAccess, patientId: string, open: Record<PersonList, boolean>) {
  return {
    week: useOpenedList(access, getWeekSummary, patientId, open.week, "once"),
    calls: useOpenedList(access, listCallLog, patientId, open.calls),
    caregivers: useOpenedList(access, listCaregivers, patientId, open.caregivers),
  };
}

function useOpenedList<Item>(
  access: BackendAccess,
  loader: (access: BackendAccess, patientId: string) => Promise<Item[]>,
  patientId: string,
  open: boolean,
  once?: "once",
): Load<Item[]> {
  const [wanted, setWanted] = useState(open);
  if (open && !wanted) setWanted(true);
  const list = useLoad(wanted ? access : undefined, loader, patientId);
  // Left open for days, an old week would say that all doses are taken.
  useEachDay(list);

  const reopened = useEffectEvent(() => {
    if (list.status === "failed" || (list.status === "ready" && !once)) list.reload();
  });
  useEffect(() => {
    if (open) reopened();
  }, [open]);
  return list;
}
