import type { RecordId } from "@/core/ids";
import { type BackendAccess, request, requestJson } from "@/core/request";

/** A video call between a caregiver and a relative's kiosk. */
export interface FamilyCall {
  id: RecordId;
  room_url?: string;
  /** "active", "missed", "declined" or "ended"; any other while it rings. */
  status?: string;
  patient_name?: string;
}

type CallId = FamilyCall["id"];

export const startCall = (access: BackendAccess, patientId: string) =>
  requestJson<FamilyCall>(access, "/api/family/calls/:patientId", { method: "POST", params: { patientId } });

export const getCall = (access: BackendAccess, id: CallId) =>
  requestJson<FamilyCall>(access, "/api/family/calls/item/:id", { params: { id } });

export const answerCall = (access: BackendAccess, id: CallId) =>
  requestJson<FamilyCall>(access, "/api/family/calls/item/:id/answer", { method: "POST", params: { id } });

/** Goes out also while the page closes. Nobody is left to be told of a failure. */
export function endCall(access: BackendAccess, id: CallId): void {
  request(access, "/api/family/calls/item/:id/end", {
    method: "POST",
    params: { id },
    keepalive: true,
  }).catch(() => {});
}

/** Ends a call that rings here, unless it was answered on another device since it was last asked about. */
export async function declineCall(access: BackendAccess, id: CallId): Promise<void> {
  const call = await getCall(access, id).catch(() => undefined);
  if (call?.status !== "active") endCall(access, id);
}

/** The call that a relative's kiosk is making to this account right now. */
export const getIncomingCall = (access: BackendAccess) =>
  requestJson<FamilyCall | undefined>(access, "/api/family/incoming-call");
