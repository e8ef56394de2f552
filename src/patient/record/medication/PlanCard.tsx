import type { LucideIcon } from "lucide-react";
import type { ReactNode } from "react";
import { Card } from "@/ui/Card";
import type { Tone } from "@/ui/display/tone";
import { IconTile } from "@/ui/IconTile";

interface PlanCardProps {
  icon: LucideIcon;
  tone?: Tone;
  title: string;
  children: ReactNode;
}

/** One of the tools beside the list of medicines. */
export function PlanCard({ icon, tone, title, children }: PlanCardProps) {
  return (
    <Card aria-label={title} className="flex flex-col gap-3 p-4 sm:p-5">
      <h2 className="flex items-center gap-3 text-base leading-snug font-bold">
        <IconTile icon={icon} tone={tone} />
        {title}
      </h2>
      {children}
    </Card>
  );
}
