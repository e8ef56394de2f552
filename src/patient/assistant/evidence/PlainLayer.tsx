import type { ReactNode } from "react";
import { useBackHandler } from "@/ui/layers/backHandlers";
import { Overlay } from "@/ui/layers/Overlay";

interface PlainLayerProps {
  label: string;
  zIndex: number;
  /** The phone's back button. */
  onBack: () => void;
  children: ReactNode;
}

/** Covers the window with one column of content and nothing around it. */
export function PlainLayer({ label, zIndex, onBack, children }: PlainLayerProps) {
  useBackHandler(true, onBack);
  return (
    <Overlay
      zIndex={zIndex}
      role="region"
      aria-label={label}
      className="fixed inset-0 animate-fade-in overflow-y-auto overscroll-contain bg-canvas pt-[env(safe-area-inset-top)] outline-none"
    >
      <div className="mx-auto flex w-full max-w-3xl flex-col gap-5 px-4 py-6 sm:px-6">{children}</div>
    </Overlay>
  );
}
