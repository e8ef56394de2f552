import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export type BoletinesProps = BackendAccess;

export function Boletines(_props: BoletinesProps) {
  return <ComingSoon />;
}
