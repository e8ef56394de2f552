import { SignalHigh, SignalLow, SignalMedium } from "lucide-react";
import type { ReactNode } from "react";
import { Badge } from "@/ui/Badge";
import { levelHue } from "./consensus";

interface EvidencePillProps {
  level: string | undefined;
  children: ReactNode;
}

/** Says how good the evidence is: in words, in colour and in the bars of its symbol. */
export function EvidencePill({ level, children }: EvidencePillProps) {
  const Bars = level === "high" ? SignalHigh : level === "moderate" ? SignalMedium : SignalLow;
  return (
    <Badge hue={levelHue(level)} icon={Bars} className="[&>svg]:stroke-3 rtl:[&>svg]:-scale-x-100">
      {children}
    </Badge>
  );
}
