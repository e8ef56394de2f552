import type { FormEvent, SetStateAction } from "react";
import type { PatientBarProps, PatientProfile } from "@/health/patientProfile";
import { ComingSoon } from "@/ui/ComingSoon";

export interface MedicalHistoryProps extends PatientBarProps {
  patientProfile?: PatientProfile;
  setPatientProfile: (change: SetStateAction<PatientProfile>) => void;
  /** Answers whether the record is stored now; a failure has been told. */
  savePatientProfile: (event: FormEvent) => Promise<boolean>;
  /** The profile of this person has been read: only then may it be edited and saved. */
  profileLoaded: boolean;
  authHeaders: Record<string, string>;
  /** Drawn inside the compact frame. */
  embedded?: boolean;
  onBack?: () => void;
}

export function MedicalHistory(_props: MedicalHistoryProps) {
  return <ComingSoon />;
}
