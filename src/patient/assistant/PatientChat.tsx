import type { BackendAccess } from "@/core/request";
import type { PatientBarProps, PatientProfile } from "@/session/patientProfile";
import { ComingSoon } from "@/ui/ComingSoon";
import type { Assistant } from "./conversation";

export interface PatientChatProps
  extends Assistant,
    Omit<BackendAccess, "apiUrl">,
    Omit<PatientBarProps, "userProfile"> {
  patientProfile?: PatientProfile;
  onOpenDoctorDirectory: (specialty?: string) => void;
  onBack: () => void;
}

export function PatientChat(_props: PatientChatProps) {
  return <ComingSoon />;
}
