/*
 * Shows one photo through `SafeImage`, or a symbol with `children` where none can be shown.
 * Badges, the bin and the busy veil are placed over it, so they do not change the size of the
 * frame.
 */
import { Image, ImageOff, Trash2 } from "lucide-react";
import type { ReactNode } from "react";
import { classes } from "./classes";
import { IconButton } from "./IconButton";
import { SafeImage } from "./SafeImage";
import { Spinner } from "./Spinner";

interface PhotoFrameProps {
  photo: string | undefined;
  alt: string;
  /** Badges in its corner. */
  marks?: ReactNode;
  /** Without it there is no bin. */
  remove?: { label: string; onClick: () => void; disabled?: boolean };
  /**
   * Lays a veil with a spinner over the photo and takes the bin away, so nothing can be removed
   * meanwhile.
   */
  busy?: boolean;
  /** Gives the shape. */
  className: string;
  /** Said while no photo shows. */
  children?: ReactNode;
}

/** The place of one photo among several, filled or not. */
export function PhotoFrame({
  photo,
  alt,
  marks,
  remove,
  busy = false,
  className,
  children,
}: PhotoFrameProps) {
  // Seen only in the fallback: `ImageOff` means there is an address but it failed to load, `Image`
  // that there is none.
  const Blank = photo ? ImageOff : Image;
  // `SafeImage` passes over an undefined `photo` and goes straight to the fallback. The badges end
  // at `end-16`, which leaves the corner to the bin.
  return (
    <div className={classes("relative grid place-items-center overflow-hidden bg-sunken", className)}>
      <SafeImage
        sources={[photo]}
        alt={alt}
        referrerPolicy="no-referrer"
        className="absolute inset-0 size-full object-cover"
        fallback={
          <p
            className={classes(
              "flex flex-col items-center gap-1 px-3 text-center text-xs text-muted",
              Boolean(marks) && "pt-8",
            )}
          >
            <Blank size={28} aria-hidden />
            {children}
          </p>
        }
      />
      {marks && <div className="absolute start-2 end-16 top-2 flex flex-wrap gap-1 *:border">{marks}</div>}
      {busy ? (
        <div aria-busy className="absolute inset-0 grid place-items-center bg-surface/70">
          <Spinner size={28} className="text-brand" />
        </div>
      ) : (
        remove && (
          <IconButton
            icon={Trash2}
            variant="outlined"
            value={photo}
            {...remove}
            className="absolute end-1.5 top-1.5"
          />
        )
      )}
    </div>
  );
}
