import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface DoctorProfileProps extends BackendAccess {
  onBack: () => void;
  onOpenGoogleProfile: () => void;
}

export function DoctorProfile(_props: DoctorProfileProps) {
  return <ComingSoon />;
}
