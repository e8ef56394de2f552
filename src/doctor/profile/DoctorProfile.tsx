import type { BackendAccess } from "@/core/request";
import type { DoctorProfileRecord } from "@/doctor/workspace/useDoctorProfile";
import { ComingSoon } from "@/ui/ComingSoon";

export interface DoctorProfileProps extends BackendAccess {
  onBack: () => void;
  /** Without one, the editor loads it. */
  doctorProfile?: DoctorProfileRecord;
  onOpenGoogleProfile?: () => void;
  /** Inside the workspace: opens another of its screens. */
  onNavigate?: (screen: string) => void;
  onLogout?: () => void;
}

export function DoctorProfile(_props: DoctorProfileProps) {
  return <ComingSoon />;
}
