import type { ReactNode } from "react";
import { classes } from "./classes";

interface CounterProps {
  tone: "danger" | "success";
  /** It sits on the corner of a button or an avatar, which is `relative`. */
  onCorner?: boolean;
  children: ReactNode;
}

/** How many things are new. */
export function Counter({ tone, onCorner = false, children }: CounterProps) {
  return (
    <span
      className={classes(
        "flex h-5.5 min-w-5.5 shrink-0 items-center justify-center rounded-full px-1 text-xs leading-none font-bold text-white",
        tone === "danger" ? "bg-danger" : "bg-success",
        onCorner && "absolute -end-1 -top-1 ring-2 ring-surface",
      )}
    >
      {children}
    </span>
  );
}
