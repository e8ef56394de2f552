import { ComingSoon } from "@/ui/ComingSoon";

export function MedicalSearchV1() {
  return <ComingSoon />;
}
