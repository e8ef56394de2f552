import { type FormEvent, type ReactNode, useEffectEvent, useLayoutEffect } from "react";
import { BackButton } from "../BackButton";
import { classes } from "../classes";
import { type PageWidth, pageWidth } from "../display/pageWidth";
import { usePageTitle } from "../display/tabTitle";
import { useWideScreen } from "../display/useWideScreen";
import { LAYER } from "./layers";
import { Overlay } from "./Overlay";
import { useHistoryLayer } from "./useHistoryLayer";

interface FullScreenPageProps {
  open?: boolean;
  /** Called by the back button, Escape, the browser's back and the phone's; the caller then closes the page. */
  onClose: () => void;
  /** For a page with steps: the back button leads to the one before, and no longer closes. */
  onBack?: () => void;
  title: ReactNode;
  subtitle?: ReactNode;
  icon?: ReactNode;
  actions?: ReactNode;
  maxWidth?: PageWidth;
  zIndex?: number;
  backLabel?: string;
  bodyClassName?: string;
  /** "form" makes the whole page one form, so that a button in `actions` can submit it. */
  as?: "div" | "form";
  onSubmit?: (event: FormEvent<HTMLElement>) => void;
  ariaLabel?: string;
  children: ReactNode;
}

/** A form, a detail or a picker that opens over a screen and fills it. */
export function FullScreenPage({
  open = true,
  onClose,
  onBack = onClose,
  title,
  subtitle,
  icon,
  actions,
  maxWidth = "3xl",
  zIndex = LAYER.page,
  backLabel,
  bodyClassName,
  as,
  onSubmit,
  ariaLabel,
  children,
}: FullScreenPageProps) {
  useHistoryLayer(open, onClose);
  useEscape(open, onClose);
  usePageTitle(open && (ariaLabel ?? title));
  const wide = useWideScreen();

  if (!open) return null;
  const width = classes("mx-auto w-full px-4 sm:px-6", pageWidth(maxWidth));
  return (
    <Overlay
      as={as}
      onSubmit={onSubmit}
      zIndex={zIndex}
      role="region"
      aria-label={ariaLabel ?? (typeof title === "string" ? title : undefined)}
      className="fixed inset-0 flex animate-fade-in scroll-pt-20 flex-col overflow-y-auto overscroll-contain bg-canvas outline-none"
    >
      <header className="sticky top-0 z-10 border-b border-line bg-surface/95 pt-[env(safe-area-inset-top)] backdrop-blur-md">
        <div className={classes("flex min-h-16 items-center gap-3 py-2", width)}>
          <div className="flex shrink-0">
            <BackButton label={backLabel} onClick={onBack} yieldsRoom />
          </div>
          {icon && (
            <span className="hidden size-10 shrink-0 items-center justify-center rounded-md bg-brand-soft text-brand sm:flex">
              {icon}
            </span>
          )}
          <div className="min-w-0 flex-1">
            <h1 className="line-clamp-2 text-lg leading-snug font-bold max-sm:large-text:text-base max-sm:large-text:leading-tight">
              {title}
            </h1>
            {subtitle && wide && <p className="line-clamp-2 text-xs text-muted">{subtitle}</p>}
          </div>
          {actions && <div className="flex shrink-0 items-center gap-2">{actions}</div>}
        </div>
      </header>
      {/* On a phone it scrolls away with the page: what stays at the top has to be low. */}
      {subtitle && !wide && <p className={classes("pt-4 text-sm text-muted", width)}>{subtitle}</p>}
      <div
        className={classes(
          "flex-1 pt-4 pb-[max(1.5rem,env(safe-area-inset-bottom))] sm:pt-6",
          // On a phone a save bar stays on the screen's edge to the end of the scroll.
          "max-sm:has-[>[data-save-bar]]:pb-0",
          width,
          bodyClassName,
        )}
      >
        {children}
      </div>
    </Overlay>
  );
}

/** Escape closes every page that is open, unless something on the page has used the key for itself. */
function useEscape(open: boolean, onClose: () => void) {
  const close = useEffectEvent(onClose);
  // Before it is painted: a page that arrives on demand would be seen for a moment without hearing the key.
  useLayoutEffect(() => {
    if (!open) return;
    const closeOnEscape = (event: KeyboardEvent) => {
      if (event.key === "Escape" && !event.defaultPrevented) close();
    };
    window.addEventListener("keydown", closeOnEscape);
    return () => window.removeEventListener("keydown", closeOnEscape);
  }, [open]);
}
