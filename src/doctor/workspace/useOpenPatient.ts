import type { BackendAccess } from "@/core/request";
import type { DoctorPatient } from "./api";

/**
 * All about the selected patient that outlives a change of screen: the record, its documents, the
 * conversation with the copilot. The root holds it for as long as the portal is open.
 */
export function useOpenPatient(_access: BackendAccess, _patient: DoctorPatient | undefined) {
  return {};
}

export type OpenPatient = ReturnType<typeof useOpenPatient>;
