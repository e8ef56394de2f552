import { formOf } from "@/core/formData";
import { type BackendAccess, requestJson } from "@/core/request";
import type { HealthReading } from "@/health/readings";

export interface Measured {
  kind: string;
  value1: number;
  value2: number | null;
}

export interface SavedReading extends HealthReading {
  /** What the backend has to say about this value. */
  message?: string;
}

export const saveReading = (access: BackendAccess, measured: Measured) =>
  requestJson<SavedReading>(access, "/api/health/readings", { method: "POST", json: measured });

/** Has the numbers read from a photo of the device. Nothing is stored. */
export function readDevicePhoto(access: BackendAccess, kind: string, photo: File) {
  const body = formOf({ kind, file: photo });
  return requestJson<{ value1?: number; value2?: number }>(access, "/api/health/readings/photo", {
    method: "POST",
    body,
  });
}
