import type { BackendAccess } from "@/core/request";
import type { PatientProfile } from "@/health/patientProfile";
import { ComingSoon } from "@/ui/ComingSoon";

export interface CaregiverDashboardProps extends BackendAccess {
  onNavigateHome: () => void;
  patientProfile?: PatientProfile;
  activeName?: string;
}

export function CaregiverDashboard(_props: CaregiverDashboardProps) {
  return <ComingSoon />;
}
