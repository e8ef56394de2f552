import type { PatientPageProps } from "@/health/patientProfile";
import { ComingSoon } from "@/ui/ComingSoon";

export interface MisCitasProps extends PatientPageProps {
  isDoctor?: boolean;
  onBack: () => void;
}

export function MisCitas(_props: MisCitasProps) {
  return <ComingSoon />;
}
