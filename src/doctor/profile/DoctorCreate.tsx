import { ComingSoon } from "@/ui/ComingSoon";

export interface DoctorCreateProps {
  apiUrl: string;
  onNavigateLogin: () => void;
  onRegisterSuccess?: () => void;
}

export function DoctorCreate(_props: DoctorCreateProps) {
  return <ComingSoon />;
}
