import type { PatientBarProps } from "@/session/patientProfile";

export interface PatientTopNavProps extends PatientBarProps {
  activeTab?: string;
  onOpenEmergencyPassport?: () => void;
  className?: string;
}

export function PatientTopNav(_props: PatientTopNavProps) {
  return null;
}
