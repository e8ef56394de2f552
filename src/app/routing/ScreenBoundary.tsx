import type { ReactNode } from "react";
import { useLocation, useNavigate } from "react-router";
import { ErrorBoundary } from "@/ui/layers/ErrorBoundary";

/** A screen's fault stays with its address: the session, the bars around it and the alarms go on. */
export function ScreenBoundary({ children }: { children: ReactNode }) {
  const { pathname } = useLocation();
  const navigate = useNavigate();
  return (
    <ErrorBoundary place={pathname} onGoHome={() => void navigate("/")}>
      {children}
    </ErrorBoundary>
  );
}
