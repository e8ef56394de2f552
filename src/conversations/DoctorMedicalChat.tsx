import { ComingSoon } from "@/ui/ComingSoon";

export function DoctorMedicalChat() {
  return <ComingSoon />;
}
