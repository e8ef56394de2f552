import type { LucideIcon } from "lucide-react";
import type { ReactNode } from "react";
import { Badge } from "@/ui/Badge";

interface SectionTitleProps {
  icon: LucideIcon;
  /** How much there is in the section. */
  count?: ReactNode;
  /** A button at the end of the row. */
  action?: ReactNode;
  children: ReactNode;
}

/** Heads a section of the patient's record. */
export function SectionTitle({ icon: Icon, count, action, children }: SectionTitleProps) {
  return (
    <div className="mb-4 flex flex-wrap items-center gap-x-3 gap-y-2">
      <h3 className="flex min-w-0 flex-1 basis-56 items-center gap-2.5 text-base font-bold text-balance">
        <Icon size={20} aria-hidden className="shrink-0 text-brand" />
        {children}
      </h3>
      {count && <Badge tone="brand">{count}</Badge>}
      {action}
    </div>
  );
}
