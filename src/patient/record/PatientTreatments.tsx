import type { PatientPageProps } from "@/health/patientProfile";
import { ComingSoon } from "@/ui/ComingSoon";

export type PatientTreatmentsProps = PatientPageProps;

export function PatientTreatments(_props: PatientTreatmentsProps) {
  return <ComingSoon />;
}
