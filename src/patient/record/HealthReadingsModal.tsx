import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";

export interface HealthReadingsModalProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
}

export function HealthReadingsModal({ isOpen, onClose }: HealthReadingsModalProps) {
  return (
    <FullScreenPage open={isOpen} onClose={onClose} title="">
      <ComingSoon />
    </FullScreenPage>
  );
}
