import type { PatientPageProps } from "@/session/patientProfile";
import { ComingSoon } from "@/ui/ComingSoon";

export interface DocumentAnalyzerProps extends PatientPageProps {
  onBack: () => void;
  onOpenDoctorDirectory: (specialty?: string) => void;
  onAskFollowUp: (
    answer: string | undefined,
    documentName: string | undefined,
    documentText: string,
    question?: string,
  ) => void;
}

export function DocumentAnalyzer(_props: DocumentAnalyzerProps) {
  return <ComingSoon />;
}
