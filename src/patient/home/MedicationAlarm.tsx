import type { BackendAccess } from "@/core/request";

export type MedicationAlarmProps = BackendAccess;

export function MedicationAlarm(_props: MedicationAlarmProps) {
  return null;
}
