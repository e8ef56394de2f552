import type { RecordId } from "@/core/ids";
import { type BackendAccess, request, requestJson, requestList } from "@/core/request";

/** A doctor of the platform who may be allowed to see the follow-up. */
export interface FollowUpShare {
  doctor_user_id: RecordId;
  name: string;
  shared: boolean;
}

/** Opens the follow-up for a doctor outside the platform. */
export interface FollowUpLink {
  id: RecordId;
  url: string;
  /** A PNG in base64. */
  qr?: string;
  expires_at?: string;
}

export const listShares = (access: BackendAccess) =>
  requestList<FollowUpShare>(access, "/api/followup/doctors");

export const setShare = (access: BackendAccess, doctor: FollowUpShare, share: boolean) =>
  request(access, "/api/followup/doctors/:id", {
    method: "PUT",
    params: { id: doctor.doctor_user_id },
    json: { share },
  });

export const listLinks = (access: BackendAccess) => requestList<FollowUpLink>(access, "/api/followup/links");

export const createLink = (access: BackendAccess) =>
  requestJson<FollowUpLink>(access, "/api/followup/links", { method: "POST" });

export const revokeLink = (access: BackendAccess, id: FollowUpLink["id"]) =>
  request(access, "/api/followup/links/:id", { method: "DELETE", params: { id } });

export const mailLink = (access: BackendAccess, id: FollowUpLink["id"], email: string, language: string) =>
  request(access, "/api/followup/links/:id/email", {
    method: "POST",
    params: { id },
    json: { email, language },
  });

/** Where whoever holds a link reads the last 30 days. */
export const sharedFollowUpAddress = (apiUrl: string, token: string) =>
  `${apiUrl}/api/public/followup/${encodeURIComponent(token)}?days=30`;

/** A write may end after its sheet was closed and opened again: the new one reads what holds now. */
export const SHARING_CHANGED_EVENT = "telau:sharing-changed";
export const announceSharingChanged = () => void window.dispatchEvent(new Event(SHARING_CHANGED_EVENT));
