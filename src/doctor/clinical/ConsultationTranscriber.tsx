import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface ConsultationTranscriberProps extends BackendAccess {
  onNavigate: (screen: string) => void;
  onFollowUp: (patientId: string | number) => void;
}

export function ConsultationTranscriber(_props: ConsultationTranscriberProps) {
  return <ComingSoon />;
}
