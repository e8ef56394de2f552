import type { PatientPageProps } from "@/session/patientProfile";
import { ComingSoon } from "@/ui/ComingSoon";

export interface PatientHomeProps extends PatientPageProps {
  onAddAttachments: (files: File[]) => void;
}

export function PatientHome(_props: PatientHomeProps) {
  return <ComingSoon />;
}
