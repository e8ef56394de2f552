import type { ReactNode } from "react";

/** Keeps the way to save in view while a long form scrolls. */
export function SaveBar({ children }: { children: ReactNode }) {
  return (
    <div
      data-save-bar
      data-foot-bar
      className="sticky bottom-[max(0.5rem,env(safe-area-inset-bottom))] z-20 flex flex-wrap items-center justify-end gap-2 rounded-xl border border-line bg-surface p-2.5 shadow-md low:static"
    >
      {children}
    </div>
  );
}
