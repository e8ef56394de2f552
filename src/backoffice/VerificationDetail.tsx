import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface VerificationDetailProps extends BackendAccess {
  onBack?: () => void;
  onLogout: () => void;
}

export function VerificationDetail(_props: VerificationDetailProps) {
  return <ComingSoon />;
}
