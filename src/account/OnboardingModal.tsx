import type { BackendAccess } from "@/core/request";
import { readSession } from "@/core/storage";

export interface OnboardingModalProps extends BackendAccess {
  onDone: () => void;
}

export const isOnboardingPending = () => readSession("telau_onboarding") === "1";

export function OnboardingModal(_props: OnboardingModalProps) {
  return null;
}
