import type { ReactNode } from "react";

export interface VerifierLayoutProps {
  path: string;
  onNavigate: (path: string) => void;
  onLogout: () => void;
  username?: string;
  children: ReactNode;
}

export function VerifierLayout({ children }: VerifierLayoutProps) {
  return children;
}
