import { ComingSoon } from "@/ui/ComingSoon";
import { FullScreenPage } from "@/ui/FullScreenPage";

export interface SupportChatProps {
  isOpen: boolean;
  onClose: () => void;
  audience?: "doctor" | "patient";
}

export function SupportChat({ isOpen, onClose }: SupportChatProps) {
  return (
    <FullScreenPage open={isOpen} onClose={onClose} title="">
      <ComingSoon />
    </FullScreenPage>
  );
}
