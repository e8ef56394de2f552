import { classes } from "./classes";
import { SafeImage } from "./SafeImage";
import { Wordmark } from "./Wordmark";

export const EMBLEM = ["/images/telau_emblem_lg.webp", "/logo.webp"];

/** As high as the name and two lines. What needs more goes into a second column, which lies out of sight. */
const NAME_AND_FITTING_LINE =
  "flex h-13 flex-col flex-wrap content-start justify-center gap-x-[100vw] overflow-x-clip";

interface BrandProps {
  /** A motto or the portal's name, under the name. */
  line?: string;
  /** Beside a top bar's buttons: the line is gone where it doesn't fit. */
  inBar?: boolean;
  sources?: readonly string[];
  /** Only where the emblem stands without a button's name. */
  alt?: string;
  className?: string;
}

/** The emblem with the name. */
export function Brand({ line, inBar, sources = EMBLEM, alt = "", className }: BrandProps) {
  return (
    <span className={classes("flex min-w-0 items-center gap-2 text-start", className)}>
      <SafeImage
        sources={sources}
        alt={alt}
        className={classes("size-10 shrink-0 object-contain", inBar && "max-sm:large-text:size-8")}
      />
      <span className={classes("min-w-0", inBar && NAME_AND_FITTING_LINE)}>
        <Wordmark className="w-20 shrink-0" />
        {line && (
          <span
            className={classes(
              "mt-1 block text-xs font-semibold text-muted",
              inBar ? "leading-[1.1]" : "leading-tight",
            )}
          >
            <bdi>{line}</bdi>
          </span>
        )}
      </span>
    </span>
  );
}
