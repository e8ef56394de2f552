import type { ReactNode } from "react";
import { bringIntoView } from "@/ui/display/bringIntoView";

/** Opens below a card's buttons, which on a phone may be out of sight. */
export function CardSection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <div ref={bringIntoView} className="animate-fade-in scroll-my-48 space-y-2 border-t pt-4">
      <h4 className="font-bold wrap-break-word">{title}</h4>
      {children}
    </div>
  );
}
