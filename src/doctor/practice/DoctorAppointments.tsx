import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface DoctorAppointmentsProps extends BackendAccess {
  onBack: () => void;
  onNavigate?: (screen: string) => void;
}

export function DoctorAppointments(_props: DoctorAppointmentsProps) {
  return <ComingSoon />;
}
