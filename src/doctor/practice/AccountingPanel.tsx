import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export function AccountingPanel(_props: BackendAccess) {
  return <ComingSoon />;
}
