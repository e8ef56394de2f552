import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface PatientMoreProps extends BackendAccess {
  onNavigate: (id: string) => void;
  onLogout: () => void;
  /** Only while the account has more than one profile. */
  onSwitchProfile?: () => void;
  onManageProfiles: () => void;
}

export function PatientMore(_props: PatientMoreProps) {
  return <ComingSoon />;
}
