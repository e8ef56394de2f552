import { type ReactNode, useEffect } from "react";
import { ErrorBoundary } from "./ErrorBoundary";

const RETRY_MS = 30_000;

/**
 * For what runs beside the screen without having been asked for: an alarm, a listener for calls, a dock.
 * Its fault shows nothing and takes nothing else with it. Somebody relies on it, so it is tried again.
 */
export function OverlayBoundary({ children }: { children: ReactNode }) {
  return <ErrorBoundary fallback={(_error, reset) => <TryAgain onRetry={reset} />}>{children}</ErrorBoundary>;
}

function TryAgain({ onRetry }: { onRetry: () => void }) {
  useEffect(() => {
    const timer = setInterval(onRetry, RETRY_MS);
    window.addEventListener("online", onRetry);
    return () => {
      clearInterval(timer);
      window.removeEventListener("online", onRetry);
    };
  }, [onRetry]);
  return null;
}
