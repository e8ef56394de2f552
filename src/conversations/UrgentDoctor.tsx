import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface UrgentDoctorProps extends BackendAccess {
  onBack: () => void;
  onBookAppointment: () => void;
}

export function UrgentDoctor(_props: UrgentDoctorProps) {
  return <ComingSoon />;
}
