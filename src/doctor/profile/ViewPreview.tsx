import { ComingSoon } from "@/ui/ComingSoon";

export function ViewPreview() {
  return <ComingSoon />;
}
