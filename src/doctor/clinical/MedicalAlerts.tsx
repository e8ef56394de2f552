import { ComingSoon } from "@/ui/ComingSoon";

export function MedicalAlerts() {
  return <ComingSoon />;
}
