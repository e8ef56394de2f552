import type { BackendAccess } from "@/core/request";
import type { PatientProfile } from "@/health/patientProfile";
import { ComingSoon } from "@/ui/ComingSoon";

export interface SeniorHomeProps extends BackendAccess {
  onNavigate: (target: string) => void;
  userProfile?: PatientProfile;
  onExitSeniorMode: () => void;
}

export function SeniorHome(_props: SeniorHomeProps) {
  return <ComingSoon />;
}
