import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface DoctorGoogleProfilePageProps extends BackendAccess {
  onBack: () => void;
}

export function DoctorGoogleProfilePage(_props: DoctorGoogleProfilePageProps) {
  return <ComingSoon />;
}
