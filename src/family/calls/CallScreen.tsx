import type { ReactNode } from "react";
import { Overlay } from "@/ui/layers/Overlay";

interface CallScreenProps {
  zIndex: number;
  badge: ReactNode;
  title: string;
  hint?: string;
  /** The buttons. */
  children: ReactNode;
}

/** What is said before and after a call. It appears by itself, so its buttons wait a moment for stray fingers. */
export function CallScreen({ zIndex, badge, title, hint, children }: CallScreenProps) {
  return (
    <Overlay
      zIndex={zIndex}
      role="alertdialog"
      aria-modal
      aria-label={title}
      // Only its buttons answer, and what was open before the call stays.
      onEscape={() => {}}
      className="fixed inset-0 flex animate-fade-in overflow-y-auto bg-navy p-6 text-white outline-none"
    >
      <div className="m-auto flex w-full max-w-sm flex-col items-center gap-3 text-center">
        <div aria-hidden className="relative mb-6 low:hidden">
          {badge}
        </div>
        <h2 className="max-w-full text-2xl font-bold text-balance wrap-break-word">{title}</h2>
        {hint && <p className="text-white/75">{hint}</p>}
        <div className="mt-8 flex w-full animate-arrive flex-wrap gap-4 *:flex-1 low:mt-2">{children}</div>
      </div>
    </Overlay>
  );
}
