import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";

export interface FollowUpShareModalProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
}

export function FollowUpShareModal({ isOpen, onClose }: FollowUpShareModalProps) {
  return (
    <FullScreenPage open={isOpen} onClose={onClose} title="">
      <ComingSoon />
    </FullScreenPage>
  );
}
