import type { BackendAccess } from "@/core/request";
import { DoctorNav } from "./DoctorNav";
import type { OpenDoctorScreen } from "./doctorScreens";
import type { DoctorProfileRecord } from "./useDoctorProfile";

export interface DoctorHomeProps extends BackendAccess {
  onNavigate: OpenDoctorScreen;
  onLogout: () => void;
  doctorProfile?: DoctorProfileRecord;
  pendingVerification?: boolean;
}

export function DoctorHome({ onNavigate, onLogout, doctorProfile }: DoctorHomeProps) {
  return <DoctorNav mobile active="home" {...{ onNavigate, onLogout, doctorProfile }} />;
}
