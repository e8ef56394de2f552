import type { PatientBarProps } from "@/health/patientProfile";
import { ComingSoon } from "@/ui/ComingSoon";
import type { SpecialistFilters } from "./specialistFilters";

export interface EspecialistasPresencialSearchProps extends PatientBarProps {
  apiUrl: string;
  initialFilters?: SpecialistFilters;
  onBack: () => void;
  onSelectDoctor: (id: string) => void;
}

export function EspecialistasPresencialSearch(_props: EspecialistasPresencialSearchProps) {
  return <ComingSoon />;
}
