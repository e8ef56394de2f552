import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";

export interface KioskLinkModalProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
}

export function KioskLinkModal({ isOpen, onClose }: KioskLinkModalProps) {
  return (
    <FullScreenPage open={isOpen} onClose={onClose} title="">
      <ComingSoon />
    </FullScreenPage>
  );
}
