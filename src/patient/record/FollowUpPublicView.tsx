import { ComingSoon } from "@/ui/ComingSoon";

export interface FollowUpPublicViewProps {
  apiUrl: string;
}

export function FollowUpPublicView(_props: FollowUpPublicViewProps) {
  return <ComingSoon />;
}
