import type { LucideIcon } from "lucide-react";
import type { ReactNode } from "react";
import { ownDirection } from "./text/ownDirection";

interface IconLineProps {
  icon: LucideIcon;
  /** Without it the line is left out. */
  children?: ReactNode;
}

/** One line about somebody or something, behind its symbol. */
export function IconLine({ icon: Icon, children }: IconLineProps) {
  if (!children) return null;
  return (
    <div className="flex items-start gap-2.5">
      <span className="flex h-lh shrink-0 items-center text-faint">
        <Icon aria-hidden className="size-[1.15em]" />
      </span>
      <div className="min-w-0 wrap-anywhere">{ownDirection(children)}</div>
    </div>
  );
}
