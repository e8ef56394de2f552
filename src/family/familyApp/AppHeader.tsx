/*
 * Keeps the brand line stuck to the top of the page, below the device's safe area. It has no
 * state; both slots are optional and filled by the caller.
 */
import type { ReactNode } from "react";
import { LAYER } from "@/ui/layers/layers";

/** The brand line, with a button at its end or the person below it. */
export function AppHeader({ end, children }: { end?: ReactNode; children?: ReactNode }) {
  // With children the brand name shrinks to a small line above them; without, it is the large
  // title.
  return (
    <header
      style={{ zIndex: LAYER.bar }}
      className="sticky top-0 border-b bg-surface pt-[env(safe-area-inset-top)]"
    >
      <div className="mx-auto flex min-h-16 max-w-lg items-center gap-3 px-4 py-2">
        <img
          src="/images/telau_emblem_lg.webp"
          alt=""
          className="size-10 shrink-0 max-sm:large-text:hidden"
        />
        <div className="min-w-0 flex-1">
          <p className={children ? "text-xs font-extrabold" : "text-xl font-extrabold"}>
            TELAU <span className="text-brand">Familia</span>
          </p>
          {children}
        </div>
        {end}
      </div>
    </header>
  );
}
