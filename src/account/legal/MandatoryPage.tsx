/*
 * Lays a full-screen dialog over the application, with a header and a scrolling, centred column
 * for the caller's content. It holds no state and takes no close callback, so it disappears only
 * when its parent stops rendering it. The terms gate and the forced update both build on it, each
 * with its own layer.
 */
import type { LucideIcon } from "lucide-react";
import { type ReactNode, useId } from "react";
import { IconTile } from "@/ui/IconTile";
import { Overlay } from "@/ui/layers/Overlay";

interface MandatoryPageProps {
  title: string;
  subtitle?: string;
  /**
   * Optional: the forced update passes none and shows its icon inside the card instead.
   */
  icon?: LucideIcon;
  /**
   * The caller picks the layer, which decides which page lies on top if two are open together.
   */
  zIndex: number;
  children: ReactNode;
}

/** Covers the application until what it asks for is done: no back button, and Escape leads nowhere. */
export function MandatoryPage({ title, subtitle, icon: Icon, zIndex, children }: MandatoryPageProps) {
  // Generated per instance, because two of these pages can be mounted at once and a fixed id would
  // then point both dialogs at the same heading.
  const titleId = useId();
  // The heading names the dialog for screen readers through aria-labelledby. The safe-area insets
  // keep the header and the end of the content clear of a phone's notch and home bar; at the
  // bottom the padding is at least 1.5rem.
  return (
    <Overlay
      zIndex={zIndex}
      role="dialog"
      aria-modal
      aria-labelledby={titleId}
      className="fixed inset-0 flex animate-fade-in flex-col overflow-y-auto overscroll-contain bg-canvas outline-none"
    >
      <header className="border-b border-line bg-surface pt-[env(safe-area-inset-top)]">
        <div className="mx-auto flex min-h-16 w-full max-w-[36rem] items-center gap-3 px-4 py-2 sm:px-6">
          {Icon && <IconTile icon={Icon} size="sm" />}
          <div>
            <h1 id={titleId} className="text-lg font-bold">
              {title}
            </h1>
            {subtitle && <p className="text-xs text-muted">{subtitle}</p>}
          </div>
        </div>
      </header>
      <div className="mx-auto w-full max-w-[36rem] px-4 pt-6 pb-[max(1.5rem,env(safe-area-inset-bottom))] sm:px-6">
        {children}
      </div>
    </Overlay>
  );
}
