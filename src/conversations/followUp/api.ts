import { type BackendAccess, requestJson, requestList } from "@/core/request";
import type { FollowUpRecord, FollowUpSummary } from "../followUpRecord";

export const listFollowUps = (access: BackendAccess) =>
  requestList<FollowUpSummary>(access, "/api/doctor/followup");

/** With `url`, the whole address of a shared link, the patient is whoever made that link. */
export function getFollowUp(access: BackendAccess, patientId: string | undefined, url: string | undefined) {
  if (url) return requestJson<FollowUpRecord>({ ...access, apiUrl: url }, "");
  return requestJson<FollowUpRecord>(access, "/api/doctor/followup/:id", {
    params: { id: patientId ?? "" },
    query: { days: 30 },
  });
}
