import type { PatientPageProps } from "@/health/patientProfile";
import { ComingSoon } from "@/ui/ComingSoon";
import type { SpecialistFilters } from "./specialistFilters";

export interface EspecialistasVideoSearchProps extends PatientPageProps {
  initialFilters?: SpecialistFilters;
  onBack: () => void;
  onSelectDoctor: (id: string) => void;
  onBookDoctor: (id: string) => void;
}

export function EspecialistasVideoSearch(_props: EspecialistasVideoSearchProps) {
  return <ComingSoon />;
}
