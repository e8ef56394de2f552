import type { ReactNode } from "react";
import { BackButton } from "./BackButton";
import { classes } from "./classes";
import { type PageWidth, pageWidth } from "./display/pageWidth";

interface ScreenProps {
  title: ReactNode;
  subtitle?: ReactNode;
  onBack?: () => void;
  backLabel?: string;
  /** Buttons at the end of the title's row. */
  actions?: ReactNode;
  maxWidth?: PageWidth;
  className?: string;
  children: ReactNode;
}

/** A screen of a portal: title with the way back, then its content in one column. */
export function Screen({
  title,
  subtitle,
  onBack,
  backLabel,
  actions,
  maxWidth = "4xl",
  className,
  children,
}: ScreenProps) {
  return (
    <div className={classes("mx-auto w-full px-4 pt-5 pb-12 sm:px-6 lg:pt-8", pageWidth(maxWidth))}>
      <header className="mb-6 flex flex-wrap items-start gap-x-3 gap-y-4">
        {onBack && <BackButton iconOnly label={backLabel} onClick={onBack} />}
        <div className="min-w-0 flex-1 basis-48 self-center">
          <h1 className="text-2xl font-bold tracking-tight text-balance wrap-break-word max-sm:large-text:text-lg">
            {title}
          </h1>
          {subtitle && <p className="mt-0.5 text-sm text-muted max-sm:large-text:text-xs">{subtitle}</p>}
        </div>
        {actions && <div className="flex flex-wrap items-center gap-2">{actions}</div>}
      </header>
      <div className={classes("flex flex-col gap-4", className)}>{children}</div>
    </div>
  );
}
