import { type BackendAccess, requestJson } from "@/core/request";
import type { PatientProfile } from "@/health/patientProfile";

export interface EmergencyLinkState {
  /** The address and the code open the emergency record. */
  active: boolean;
  emergency_url?: string;
  /** A PNG in base64. */
  qr_code_base64?: string;
}

/** "new" replaces the code: every earlier address stops working. */
export type LinkChange = "on" | "off" | "new";

export async function changeEmergencyLink(
  access: BackendAccess,
  change: LinkChange,
): Promise<EmergencyLinkState> {
  const { active, emergency_url, qr_code_base64 } = await (change === "new"
    ? requestJson<EmergencyLinkState>(access, "/api/me/emergency-link/new", { method: "POST" })
    : requestJson<EmergencyLinkState>(access, "/api/me/emergency-link", {
        method: "PUT",
        json: { active: change === "on" },
      }));
  return { active, emergency_url, qr_code_base64 };
}

/** The document that backs an item of the emergency record. */
export interface Citation {
  /** "analysis" for a lab analysis; anything else is a report. */
  kind?: string;
  date?: string;
}

/** What anybody with the link may read. */
export interface PublicEmergencyRecord extends Partial<PatientProfile> {
  age?: number;
  /** By the item's text. */
  citations?: Record<string, Citation>;
  updated_at?: string;
}

export const getEmergencyRecord = (access: BackendAccess, id: string) =>
  requestJson<PublicEmergencyRecord>(access, "/api/public/emergency/:id", { params: { id } });
