import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface SupportConversationsPanelProps extends BackendAccess {
  /** Drawn inside the verifier's frame. */
  inline?: boolean;
}

export function SupportConversationsPanel(_props: SupportConversationsPanelProps) {
  return <ComingSoon />;
}
