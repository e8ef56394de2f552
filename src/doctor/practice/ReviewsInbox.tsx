import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export interface ReviewsInboxProps extends BackendAccess {
  onBack: () => void;
}

export function ReviewsInbox(_props: ReviewsInboxProps) {
  return <ComingSoon />;
}
