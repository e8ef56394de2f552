import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface PatientReportsProps extends BackendAccess {
  onBack: () => void;
}

export function PatientReports(_props: PatientReportsProps) {
  return <ComingSoon />;
}
