import { classes } from "./classes";
import { SafeImage } from "./SafeImage";

interface AvatarProps {
  name: string | null | undefined;
  src?: string | null;
  size?: "sm" | "md" | "lg" | "xl";
  className?: string;
}

const sizes = {
  sm: "size-9 text-xs",
  md: "size-12 text-sm",
  lg: "size-16 text-lg",
  xl: "size-24 text-2xl",
};

/** The first letters of the first two names: "María José Pérez" gives "MJ". */
export function initialsOf(name: string | null | undefined): string {
  const words = (name ?? "").replace(/^(dra?|prof)\.\s*/i, "").match(/\p{L}+/gu) ?? [];
  return words
    .slice(0, 2)
    .map((word) => [...word][0]!.toLocaleUpperCase())
    .join("");
}

/** Decoration beside a name that is written out: screen readers pass over it. */
export function Avatar({ name, src, size = "md", className }: AvatarProps) {
  return (
    <span
      aria-hidden
      className={classes(
        "inline-flex shrink-0 items-center justify-center overflow-hidden rounded-full bg-brand-soft font-bold text-brand select-none",
        sizes[size],
        className,
      )}
    >
      <SafeImage sources={[src]} alt="" className="size-full object-cover" fallback={initialsOf(name)} />
    </span>
  );
}
