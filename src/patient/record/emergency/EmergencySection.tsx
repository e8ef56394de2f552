import type { LucideIcon } from "lucide-react";
import type { ReactNode } from "react";
import { classes } from "@/ui/classes";

interface EmergencySectionProps {
  title: string;
  icon: LucideIcon;
  alarming?: boolean;
  children: ReactNode;
}

export function EmergencySection({ title, icon: Icon, alarming, children }: EmergencySectionProps) {
  return (
    <section className="flex break-inside-avoid flex-col gap-1.5 border-t px-4 py-3 sm:px-6 sm:py-4">
      <h3
        className={classes(
          "flex gap-2 text-xs leading-tight font-extrabold uppercase",
          alarming ? "text-danger" : "text-muted",
        )}
      >
        <Icon size={16} aria-hidden className="shrink-0" />
        {title}
      </h3>
      {children}
    </section>
  );
}
