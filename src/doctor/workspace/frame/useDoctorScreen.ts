import { useState } from "react";
import { useLocation, useNavigate } from "react-router";
import type { RecordId } from "@/core/ids";
import { type DoctorScreenId, type OpenDoctorScreen, type PatientsPane, screenOf } from "./doctorScreens";

/** What the history entries of "/medico" carry. */
export interface DoctorEntryState {
  doctorScreen?: string;
  followupPatient?: string;
  /** On the patients screen: the selected patient, the pane in front and the one that it covers. */
  patient?: string;
  pane?: PatientsPane;
  uncovers?: PatientsPane;
}

interface FollowUp {
  patientId: string;
  /** A new opening of the same patient is a new follow-up. */
  opening: string;
}

interface DoctorScreen {
  screen: DoctorScreenId;
  openScreen: OpenDoctorScreen;
  followUp?: FollowUp;
  openFollowUp: (patientId: RecordId) => void;
  closeFollowUp: () => void;
}

/** The screen lives in the history entry, so that back, forward and a reload find it again. */
export function useDoctorScreen(): DoctorScreen {
  const navigate = useNavigate();
  const location = useLocation();
  const entry = (location.state ?? {}) as DoctorEntryState;
  const screen = screenOf(entry.doctorScreen);
  const [arrivedAt, setArrivedAt] = useState<string>();
  const [followUp, setFollowUp] = useState<FollowUp>();

  if (arrivedAt !== location.key) {
    setArrivedAt(location.key);
    // An entry without a patient leaves the current one in place.
    if (entry.followupPatient) setFollowUp({ patientId: entry.followupPatient, opening: location.key });
  }

  const openScreen: OpenDoctorScreen = (id) => {
    if (!id || screenOf(id) === screen) return;
    void navigate("/medico", { state: { doctorScreen: id }, replace: id === "home" });
  };

  return {
    screen,
    openScreen,
    followUp,
    openFollowUp: (patientId) =>
      void navigate("/medico", { state: { doctorScreen: "followup", followupPatient: String(patientId) } }),
    closeFollowUp: () => {
      setFollowUp(undefined);
      openScreen("home");
    },
  };
}
