import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface DoctorDashboardProps extends BackendAccess {
  onLogout: () => void;
}

export function DoctorDashboard(_props: DoctorDashboardProps) {
  return <ComingSoon />;
}
