import { type BackendAccess, request, requestJson } from "@/core/request";
import type { FullHealthRecord } from "../overview/api";

export const hasHistoryPin = async (access: BackendAccess) =>
  Boolean((await requestJson<{ set?: unknown }>(access, "/api/me/history-pin")).set);

export const saveHistoryPin = (access: BackendAccess, pin: string) =>
  request(access, "/api/me/history-pin", { method: "PUT", json: { pin } });

/** The public link that a visitor came by. */
export interface RecordLink {
  kind: "emergency" | "followup";
  id: string;
}

const FULL_RECORD = {
  emergency: "/api/public/emergency/:id/full",
  followup: "/api/public/followup/:id/full",
};

/** The PIN travels in its header alone: addresses end up in logs and histories. */
export async function getFullRecord(access: BackendAccess, link: RecordLink, lang: string, pin: string) {
  const record = await requestJson<FullHealthRecord | undefined>(access, FULL_RECORD[link.kind], {
    params: { id: link.id },
    query: { lang },
    headers: { "X-History-Pin": pin },
    unhurried: true,
    cache: "no-store",
  });
  return record ?? {};
}
