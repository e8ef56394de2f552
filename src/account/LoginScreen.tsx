import type { Role } from "@/session/auth";
import { ComingSoon } from "@/ui/ComingSoon";

export interface LoginScreenProps {
  apiUrl: string;
  onLogin: (token: string, role?: Role) => void;
  onNavigateDoctorRegister: () => void;
}

export function LoginScreen(_props: LoginScreenProps) {
  return <ComingSoon />;
}
