import type { BackendAccess } from "@/core/request";
import { useNewDay } from "@/session/useClock";
import { useLoad } from "@/session/useLoad";
import type { DoctorPatient } from "../api";
import { useCopilot } from "../copilot/useCopilot";
import { loadPatientRecord } from "../record/api";
import { fallbackPatientRecord, type PatientRecord } from "../record/patientRecord";
import { usePatientUploads } from "../upload/usePatientUploads";

export interface ShownRecord {
  record: PatientRecord;
  /**
   * It could not be read just now. What an earlier reading or the list of patients says is shown, and nothing may be
   * concluded from what is missing.
   */
  failed: boolean;
}

/**
 * All about the selected patient that outlives a change of screen: the record, its documents, the
 * conversation with the copilot. The root holds it for as long as the portal is open.
 */
export function useOpenPatient(access: BackendAccess, patient: DoctorPatient | undefined) {
  const load = useLoad(patient && access, loadPatientRecord, String(patient?.user_id));
  // Left open overnight, it would be printed in the morning under the new date.
  useNewDay(load.reload);
  const uploads = usePatientUploads(access, patient, () => void load.refresh());
  const copilot = useCopilot(access, patient, uploads.upload);

  let shown: ShownRecord | undefined;
  if (load.status === "ready" && !load.reloading) {
    shown = { record: load.data, failed: load.stale !== undefined };
  } else if (patient && load.status === "failed") {
    shown = { record: load.last ?? fallbackPatientRecord(patient), failed: true };
  }

  return {
    /** Nothing while it loads, also again: yesterday's allergies must not be read or printed as today's. */
    shown,
    reload: load.reload,
    refresh: load.refresh,
    isReading: load.isReading,
    /** Reads it again, unless it is on its way. */
    reopen: () => shown && load.reload(),
    addStudies: uploads.addStudies,
    isAddingStudies: uploads.isAddingStudies,
    copilot,
  };
}

export type OpenPatient = ReturnType<typeof useOpenPatient>;
