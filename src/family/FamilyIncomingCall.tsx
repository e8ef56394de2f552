import type { BackendAccess } from "@/core/request";

export type FamilyIncomingCallProps = BackendAccess;

export function FamilyIncomingCall(_props: FamilyIncomingCallProps) {
  return null;
}
