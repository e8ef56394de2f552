import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";
import type { OpenPatient } from "./useOpenPatient";
import type { PatientSelection } from "./usePatientSelection";
import type { PatientList } from "./usePatients";

export interface DoctorPatientsViewProps extends BackendAccess, PatientSelection {
  patients: PatientList;
  /** What `useOpenPatient` holds of the selected patient. */
  openPatient: OpenPatient;
}

/** The doctor's patients: list, record and copilot. It fills the room below the navigation bar. */
export function DoctorPatientsView(_props: DoctorPatientsViewProps) {
  return <ComingSoon />;
}
