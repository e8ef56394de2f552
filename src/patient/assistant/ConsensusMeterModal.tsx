import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface ConsensusMeterModalProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
  audience?: "doctor" | "patient";
  initialQuery?: string;
  purpose?: string;
  title?: string;
  definition?: string;
}

export function ConsensusMeterModal(_props: ConsensusMeterModalProps) {
  return <ComingSoon />;
}
