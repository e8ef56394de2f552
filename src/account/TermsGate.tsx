import type { ReactNode } from "react";
import type { BackendAccess } from "@/core/request";

export interface TermsGateProps extends BackendAccess {
  onLogout: () => void;
  /** What has to wait until the terms are accepted. */
  children?: ReactNode;
}

export function TermsGate({ children }: TermsGateProps) {
  return children;
}
