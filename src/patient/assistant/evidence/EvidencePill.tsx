import { SignalHigh, SignalLow, SignalMedium } from "lucide-react";
import type { ReactNode } from "react";
import { classes } from "@/ui/classes";
import { hueLook } from "@/ui/display/hue";
import { levelHue } from "./consensus";

interface EvidencePillProps {
  level: string | undefined;
  children: ReactNode;
}

/** Says how good the evidence is: in words, in colour and in the bars of its symbol. */
export function EvidencePill({ level, children }: EvidencePillProps) {
  const Bars = level === "high" ? SignalHigh : level === "moderate" ? SignalMedium : SignalLow;
  return (
    <span
      className={classes(
        hueLook(levelHue(level)),
        "inline-flex items-center gap-1.5 rounded-full border px-3 py-1 text-xs font-semibold",
      )}
    >
      <Bars size={16} strokeWidth={3} aria-hidden className="shrink-0 rtl:-scale-x-100" />
      {children}
    </span>
  );
}
