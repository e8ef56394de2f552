import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface ConsultReportsProps extends BackendAccess {
  onBack: () => void;
  onRecord: () => void;
}

export function ConsultReports(_props: ConsultReportsProps) {
  return <ComingSoon />;
}
