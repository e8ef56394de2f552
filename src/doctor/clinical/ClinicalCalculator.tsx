import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";

export interface ClinicalCalculatorProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
  patientId?: string | number;
}

export function ClinicalCalculator({ isOpen, onClose }: ClinicalCalculatorProps) {
  return (
    <FullScreenPage open={isOpen} onClose={onClose} title="">
      <ComingSoon />
    </FullScreenPage>
  );
}
