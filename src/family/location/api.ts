import { type BackendAccess, type RequestOptions, requestJson } from "@/core/request";
import { positionOf } from "@/listing/location/points";

export interface Place {
  lat: number;
  lng: number;
}

/** Where the kiosk phone was when it last reported. */
export interface Fix extends Place {
  at?: string;
  accuracy_m?: number;
  battery?: number;
}

export interface SafeZone extends Partial<Place> {
  radius_m: number;
  label?: string;
}

export interface FamilyLocation {
  sharing?: boolean;
  live?: boolean;
  /** Outside the safe zone. */
  outside?: boolean;
  location?: Fix;
  zone?: SafeZone;
}

export interface ZoneDraft {
  radius_m: number;
  label: string;
}

const ZONE_PATH = "/api/family/location/:patientId/zone";

/** A position without its coordinates is none. */
async function askWhere(access: BackendAccess, path: string, options: RequestOptions) {
  const answer = await requestJson<FamilyLocation>(access, path, options);
  const isSomewhere = positionOf(answer?.location?.lat, answer?.location?.lng) !== undefined;
  return isSomewhere ? answer : { ...answer, location: undefined };
}

export const getLocation = (access: BackendAccess, patientId: string) =>
  askWhere(access, "/api/family/location/:patientId", { params: { patientId } });

export const putZone = (access: BackendAccess, patientId: string, { lat, lng }: Place, zone: ZoneDraft) =>
  askWhere(access, ZONE_PATH, {
    method: "PUT",
    params: { patientId },
    json: { lat, lng, radius_m: zone.radius_m, label: zone.label.trim() || null },
  });

export const deleteZone = (access: BackendAccess, patientId: string) =>
  askWhere(access, ZONE_PATH, { method: "DELETE", params: { patientId } });
