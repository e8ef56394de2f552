import type { BackendAccess } from "@/core/request";
import { ComingSoon } from "@/ui/ComingSoon";

export type CargarMedicosProps = BackendAccess;

export function CargarMedicos(_props: CargarMedicosProps) {
  return <ComingSoon />;
}
