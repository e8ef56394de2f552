import type { BackendAccess } from "@/core/request";

export interface DoctorNavProps extends BackendAccess {
  active: string;
  onLogout: () => void;
  onNavigate?: (id: string) => void;
  doctorProfile?: Record<string, unknown>;
  mobile?: boolean;
  onBack?: () => void;
}

export function DoctorNav(_props: DoctorNavProps) {
  return null;
}
