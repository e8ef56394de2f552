import { type BackendAccess, request } from "@/core/request";

/** The zone by which a patient's doses are due: as a device reports it, or as somebody has chosen it. */
export const storeTimeZone = (access: BackendAccess, timezone: string, source: "auto" | "manual") =>
  request(access, "/api/patient/timezone", { method: "POST", json: { timezone, source } });
