import { type BackendAccess, requestJson, requestList, unlessRefused } from "@/core/request";
import type { FollowUpRecord, FollowUpSummary } from "../followUpRecord";

export const listFollowUps = (access: BackendAccess) =>
  requestList<FollowUpSummary>(access, "/api/doctor/followup");

/**
 * Nothing where the patient doesn't share it, or no longer does. With `url`, the whole address of a shared link, the
 * patient is whoever made that link.
 */
export function getFollowUp(access: BackendAccess, patientId: string | undefined, url: string | undefined) {
  if (url) {
    const answer = requestJson<FollowUpRecord>({ ...access, apiUrl: url }, "");
    return unlessRefused(answer, 400, 401, 403, 404, 410, 422);
  }
  const answer = requestJson<FollowUpRecord>(access, "/api/doctor/followup/:id", {
    params: { id: patientId ?? "" },
    query: { days: 30 },
  });
  return unlessRefused(answer, 403, 404);
}
