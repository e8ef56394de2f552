import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface DoctorFollowUpProps extends BackendAccess {
  onBack: () => void;
  /** Opens on this patient's follow-up; without one, on the list. Read once. */
  initialPatient?: string;
}

export function DoctorFollowUp(_props: DoctorFollowUpProps) {
  return <ComingSoon />;
}
