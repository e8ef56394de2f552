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
  useLayoutEffect(() => void navigate(to, { replace, state }), [navigate, to, replace, state]);
  return null;
}
