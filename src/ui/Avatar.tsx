import type { ComponentProps } from "react";
import { classes } from "./classes";
import { SafeImage } from "./SafeImage";

type AvatarProps = Pick<ComponentProps<typeof SafeImage>, "sources" | "fallback" | "className">;

/** The first letters of the first two names: "María José Pérez" gives "MJ". */
export function initialsOf(name: string | null | undefined): string {
  const words = (name ?? "").replace(/^(dra?|prof)\.\s*/i, "").match(/\p{L}+/gu) ?? [];
  return words
    .slice(0, 2)
    .map((word) => [...word][0]!.toLocaleUpperCase())
    .join("");
}

/** Decoration beside a name that is written out: screen readers pass over it. `className` gives the size. */
export function Avatar({ className, ...picture }: AvatarProps) {
  return (
    <span
      aria-hidden
      className={classes(
        "flex shrink-0 items-center justify-center overflow-hidden rounded-full bg-brand-soft text-sm font-bold text-brand",
        className,
      )}
    >
      <SafeImage {...picture} alt="" referrerPolicy="no-referrer" className="size-full object-cover" />
    </span>
  );
}
