import { useState } from "react";
import type { DoctorPatient } from "./api";
import type { DoctorScreenId } from "./doctorScreens";

/** What a narrow window shows of the patients screen; wider ones show two or three panes side by side. */
export type PatientsPane = "list" | "detail" | "copilot";

export interface PatientSelection {
  selected?: DoctorPatient;
  pane: PatientsPane;
  /** Without a patient, nobody is selected. */
  select: (patient: DoctorPatient | undefined) => void;
  showPane: (pane: PatientsPane) => void;
}

/** The selected patient and the pane in front. Both stay while the doctor is on other screens. */
export function usePatientSelection(screen: DoctorScreenId, patients: DoctorPatient[]): PatientSelection {
  const [selected, select] = useState<DoctorPatient>();
  const [pane, showPane] = useState<PatientsPane>("list");
  const [paneOf, setPaneOf] = useState<DoctorScreenId>();

  if (paneOf !== screen) {
    setPaneOf(screen);
    if (screen === "copilot") showPane("copilot");
    if (screen === "patients") showPane(selected ? "detail" : "list");
  }
  // The copilot always speaks about somebody, also when the list arrives later than the doctor.
  if (screen === "copilot" && !selected && patients[0]) select(patients[0]);

  return { selected, pane, select, showPane };
}
