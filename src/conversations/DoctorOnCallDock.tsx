import type { BackendAccess } from "@/core/request";

export type DoctorOnCallDockProps = BackendAccess;

export function DoctorOnCallDock(_props: DoctorOnCallDockProps) {
  return null;
}
