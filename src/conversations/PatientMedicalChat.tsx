import { ComingSoon } from "@/ui/ComingSoon";

export function PatientMedicalChat() {
  return <ComingSoon />;
}
