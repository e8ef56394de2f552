import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface WebLeadsPanelProps extends BackendAccess {
  /** Drawn inside the verifier's frame. */
  inline?: boolean;
}

export function WebLeadsPanel(_props: WebLeadsPanelProps) {
  return <ComingSoon />;
}
