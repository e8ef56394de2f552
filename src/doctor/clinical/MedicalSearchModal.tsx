import { ComingSoon } from "@/ui/ComingSoon";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";

export interface MedicalSearchModalProps {
  isOpen: boolean;
  onClose: () => void;
  apiUrl: string;
  token?: string;
  /** Whose conditions choose the first search. */
  userProfile?: { id?: unknown; chronic_conditions?: unknown };
  onOpenConsensus?: (query: string) => void;
}

export function MedicalSearchModal({ isOpen, onClose }: MedicalSearchModalProps) {
  return (
    <FullScreenPage open={isOpen} onClose={onClose} title="">
      <ComingSoon />
    </FullScreenPage>
  );
}
