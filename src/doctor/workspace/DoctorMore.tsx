import { ComingSoon } from "@/ui/ComingSoon";
import type { OpenDoctorScreen } from "./doctorScreens";

export interface DoctorMoreProps {
  onNavigate: OpenDoctorScreen;
  onLogout: () => void;
}

export function DoctorMore(_props: DoctorMoreProps) {
  return <ComingSoon />;
}
