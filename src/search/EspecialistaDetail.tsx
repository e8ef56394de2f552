import type { PatientBarProps } from "@/health/patientProfile";
import { ComingSoon } from "@/ui/ComingSoon";

export interface EspecialistaDetailProps extends PatientBarProps {
  apiUrl: string;
  doctorId?: string;
  onBack: () => void;
  onBook: () => void;
}

export function EspecialistaDetail(_props: EspecialistaDetailProps) {
  return <ComingSoon />;
}
