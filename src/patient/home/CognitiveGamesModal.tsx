import type { BackendAccess } from "@/core/request";
import { NotYetBuilt } from "./NotYetBuilt";

export interface CognitiveGamesModalProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
}

export function CognitiveGamesModal({ isOpen, onClose }: CognitiveGamesModalProps) {
  return <NotYetBuilt isOpen={isOpen} onClose={onClose} titleKey="patienthome_mente_activa" />;
}
