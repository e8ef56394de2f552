/*
 * Turns a loader icon endlessly; it is hidden from screen readers, so whatever surrounds it has to
 * announce the waiting.
 */
import { LoaderCircle } from "lucide-react";
import { classes } from "./classes";

interface SpinnerProps {
  size?: number;
  className?: string;
}

export function Spinner({ size = 20, className }: SpinnerProps) {
  return <LoaderCircle size={size} aria-hidden className={classes("shrink-0 animate-spin", className)} />;
}
