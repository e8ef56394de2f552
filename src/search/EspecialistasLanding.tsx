import type { PatientBarProps } from "@/health/patientProfile";
import { ComingSoon } from "@/ui/ComingSoon";
import type { SpecialistFilters } from "./specialistFilters";

export interface EspecialistasLandingProps extends PatientBarProps {
  apiUrl: string;
  onBack: () => void;
  onSelectVideo: (filters?: SpecialistFilters) => void;
  onSelectPresencial: (filters?: SpecialistFilters) => void;
  onMyAppointments: () => void;
}

export function EspecialistasLanding(_props: EspecialistasLandingProps) {
  return <ComingSoon />;
}
