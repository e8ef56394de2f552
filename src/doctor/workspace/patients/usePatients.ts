import type { BackendAccess } from "@/core/request";
import { useLoad } from "@/session/useLoad";
import { type DoctorPatient, listPatients } from "../api";

/** The doctor's patients, loaded once for all screens, in the backend's order. */
export interface PatientList {
  /** "pending": the doctor's account awaits verification and sees no patients yet. */
  status: "loading" | "ready" | "pending" | "failed";
  items: DoctorPatient[];
  reload: () => void;
}

const NONE: DoctorPatient[] = [];

export function usePatients(access: BackendAccess): PatientList {
  const load = useLoad(access, listPatients);
  const { status, reload } = load;
  if (status === "ready") return { status, items: load.data, reload };
  const refused = status === "failed" && load.error.status === 403;
  return { status: refused ? "pending" : status, items: NONE, reload };
}
