import type { BackendAccess } from "@/core/request";
import { useLoad } from "@/session/useLoad";
import type { DoctorPatient } from "../api";
import { useCopilot } from "../copilot/useCopilot";
import { loadPatientRecord } from "../record/api";
import { fallbackPatientRecord, type PatientRecord } from "../record/patientRecord";
import { usePatientUploads } from "../upload/usePatientUploads";

export interface ShownRecord {
  record: PatientRecord;
  /** Only what the list of patients says is known: nothing may be concluded from what is missing. */
  failed: boolean;
}

/**
 * All about the selected patient that outlives a change of screen: the record, its documents, the
 * conversation with the copilot. The root holds it for as long as the portal is open.
 */
export function useOpenPatient(access: BackendAccess, patient: DoctorPatient | undefined) {
  const load = useLoad(patient && access, loadPatientRecord, String(patient?.user_id));
  const uploads = usePatientUploads(access, patient, load.reload);
  const copilot = useCopilot(access, patient, uploads.upload);

  let shown: ShownRecord | undefined;
  if (load.status === "ready") shown = { record: load.data, failed: false };
  else if (patient && load.status === "failed")
    shown = { record: fallbackPatientRecord(patient), failed: true };

  return {
    /** Nothing while it loads. */
    shown,
    reload: load.reload,
    addStudies: uploads.addStudies,
    isAddingStudies: uploads.isAddingStudies,
    copilot,
  };
}

export type OpenPatient = ReturnType<typeof useOpenPatient>;
