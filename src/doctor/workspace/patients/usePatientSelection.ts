import { useEffect, useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { layerEntries } from "@/ui/layers/useHistoryLayer";
import type { DoctorPatient } from "../api";
import { type DoctorScreenId, PANES, type PatientsPane } from "../frame/doctorScreens";
import type { DoctorEntryState } from "../frame/useDoctorScreen";

export interface PatientSelection {
  selected?: DoctorPatient;
  pane: PatientsPane;
  /** Without a patient, nobody is selected. */
  select: (patient: DoctorPatient | undefined) => void;
  showPane: (pane: PatientsPane) => void;
}

/** Whether a change between these panes covers or uncovers something in a window of this width. */
export function isVisibleChange(from: PatientsPane, to: PatientsPane, width: number): boolean {
  if (from === to) return false;
  return width < 1024 || (width < 1280 && (from === "copilot" || to === "copilot"));
}

/**
 * The selected patient and the pane in front. The patient stays while the doctor is on other screens. A pane that
 * covers another one gets a history entry, so that back uncovers it again; the entry also remembers whose record it
 * shows, for a reload.
 */
export function usePatientSelection(screen: DoctorScreenId, patients: DoctorPatient[]): PatientSelection {
  const navigate = useNavigate();
  const entry = (useLocation().state ?? {}) as DoctorEntryState;
  const [selected, select] = useState<DoctorPatient>();
  const [settled, setSettled] = useState(false);

  if (patients.length > 0 && !settled) setSettled(true);
  if (!selected) {
    const remembered = settled
      ? undefined
      : patients.find(({ user_id }) => String(user_id) === entry.patient);
    // The copilot always speaks about somebody, also when the list arrives later than the doctor.
    const next = remembered ?? (screen === "copilot" ? patients[0] : undefined);
    if (next) select(next);
  }

  const isShown = screen === "patients" || screen === "copilot";
  const selectedId = selected && String(selected.user_id);
  useEffect(() => {
    if (!isShown || !settled || entry.patient === selectedId) return;
    void navigate("/medico", { replace: true, state: { ...entry, patient: selectedId } });
  });

  const pane = entry.pane ?? (screen === "copilot" ? "copilot" : selected ? "detail" : "list");

  function showPane(next: PatientsPane) {
    if (next === pane) return;
    const covers = PANES.indexOf(next) > PANES.indexOf(pane);
    if (covers && isVisibleChange(pane, next, window.innerWidth)) {
      void navigate("/medico", { replace: true, state: { ...entry, pane } });
      void navigate("/medico", { state: { ...entry, pane: next, uncovers: pane } });
    } else if (entry.uncovers === next) void navigate(-1 - layerEntries());
    else void navigate("/medico", { replace: true, state: { ...entry, pane: next } });
  }

  return { selected, pane: pane === "detail" && !selected ? "list" : pane, select, showPane };
}
