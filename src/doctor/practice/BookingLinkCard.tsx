import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface BookingLinkCardProps extends BackendAccess {
  onCompleteProfile?: () => void;
}

export function BookingLinkCard(_props: BookingLinkCardProps) {
  return <ComingSoon />;
}
