import type { ReactNode } from "react";
import { classes } from "./classes";
import { type PageWidth, pageWidth } from "./display/pageWidth";
import { ScreenHeader, type ScreenHeaderProps } from "./ScreenHeader";

interface ScreenProps extends ScreenHeaderProps {
  /** "main" where no frame around it is that already. */
  as?: "div" | "main";
  maxWidth?: PageWidth;
  className?: string;
  children: ReactNode;
}

/** A screen of a portal: its header, then its content in one column. It ends clear of a floating button. */
export function Screen({ as: Tag = "div", maxWidth = "4xl", className, children, ...header }: ScreenProps) {
  return (
    <Tag
      className={classes(
        "mx-auto w-full px-4 pt-5 pb-18 sm:px-6 lg:pt-8",
        // A save bar that rose at the end of the scroll would slide under the button that floats above it.
        "has-[>*>[data-save-bar]]:pb-0 sm:has-[>*>[data-save-bar]]:pb-2 low:has-[>*>[data-save-bar]]:pb-18",
        pageWidth(maxWidth),
      )}
    >
      <ScreenHeader {...header} />
      <div className={classes("mt-6 flex flex-col gap-4", className)}>{children}</div>
    </Tag>
  );
}
