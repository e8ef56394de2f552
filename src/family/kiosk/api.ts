import type { RecordId } from "@/core/ids";
import { type BackendAccess, request, requestJson, requestList } from "@/core/request";
import { storeTimeZone } from "@/health/patientTimeZone";
import { type KioskSettings, type StoredKioskSettings, settingsToEdit } from "./kioskSettings";

export interface KioskDevice {
  id: RecordId;
  device_name?: string;
  last_seen_at?: string;
  created_at?: string;
}

export interface PairingCode {
  code: string;
  /** In seconds. */
  expires_in: number;
}

export interface PatientTimezone {
  /** The zone chosen by hand, when `manual`. */
  timezone?: string;
  manual?: boolean;
  /** The zone in force. */
  effective?: string;
}

export const listDevices = (access: BackendAccess) => requestList<KioskDevice>(access, "/api/devices");

export const createPairingCode = (access: BackendAccess) =>
  requestJson<PairingCode>(access, "/api/devices/pairing-code", { method: "POST" });

export const unlinkDevice = (access: BackendAccess, id: KioskDevice["id"]) =>
  request(access, "/api/devices/:id", { method: "DELETE", params: { id } });

export const getTimezone = (access: BackendAccess) =>
  requestJson<PatientTimezone | undefined>(access, "/api/patient/timezone");

/** "auto" goes back to the zone that the devices report. */
export const chooseTimezone = (access: BackendAccess, timezone: string) =>
  storeTimeZone(access, timezone, "manual");

/** `synced`: the phone has sent its settings at least once. */
export async function getKioskSettings(access: BackendAccess, patientId: string) {
  const { data } = await requestJson<{ data?: StoredKioskSettings | null }>(
    access,
    "/api/family/kiosk-settings/:patientId",
    { params: { patientId }, keepNulls: true },
  );
  return { settings: settingsToEdit(data ?? {}), synced: Boolean(data) };
}

export const putKioskSettings = (access: BackendAccess, patientId: string, data: KioskSettings) =>
  request(access, "/api/family/kiosk-settings/:patientId", {
    method: "PUT",
    params: { patientId },
    json: { data },
  });
