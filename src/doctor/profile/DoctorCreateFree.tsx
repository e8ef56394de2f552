import { ComingSoon } from "@/ui/ComingSoon";

export interface DoctorCreateFreeProps {
  apiUrl: string;
  onRegistered: (token: string) => void;
  onClose: () => void;
}

export function DoctorCreateFree(_props: DoctorCreateFreeProps) {
  return <ComingSoon />;
}
