/*
 * Fetches the caregiver timeline and passes each failure on to the caller.
 */
import { type BackendAccess, listOf, RequestError, requestJson } from "@/core/request";

export interface CaregiverTimelineEntry {
  /** "medication", "triage", "vital_sign", or another. */
  type?: string;
  title?: string;
  description?: string;
  date?: string;
}

export async function listTimeline(access: BackendAccess): Promise<CaregiverTimelineEntry[]> {
  try {
    const answer = await requestJson<{ timeline?: CaregiverTimelineEntry[] }>(
      access,
      "/api/caregiver/timeline",
    );
    return listOf(answer?.timeline);
  } catch (error) {
    // Failures with another status are not logged here. All are thrown again, since `useLoad` must
    // see them to report "failed".
    if (error instanceof RequestError && error.status === 0) console.error("Error fetching timeline:", error);
    throw error;
  }
}
