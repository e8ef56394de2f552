import { useLayoutEffect } from "react";
import { useNavigate } from "react-router";

interface RedirectProps {
  to: string;
  replace: boolean;
  state?: unknown;
}

/**
 * Goes on before anything else can happen. The router's own `Navigate` waits a moment longer, and would
 * take back a navigation that an answer from the backend made in between.
 */
export function Redirect({ to, replace, state }: RedirectProps) {
  const navigate = useNavigate();
  useLayoutEffect(() => {
    // On the first page the router hears of it only after all layout effects; nothing else comes in between.
    queueMicrotask(() => void navigate(to, { replace, state }));
  }, [navigate, to, replace, state]);
  return null;
}
