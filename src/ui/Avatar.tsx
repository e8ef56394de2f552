import type { ReactNode } from "react";
import { classes } from "./classes";
import { SafeImage } from "./SafeImage";

const TITLE = /^\s*(dra?|mrs?|ms|prof)(\.|\s|$)/i;

/** The first letters of the first two names, after a title: "Dra. Elena Martín Soler" gives "EM". */
export function initialsOf(name: string | null | undefined): string {
  const words = name?.replace(TITLE, "").match(/\p{L}\S*/gu) ?? [];
  return words.slice(0, 2).map(initialOf).join("");
}

/** The first letter alone, as lists of patients show it. */
export function initialOf(name: string | null | undefined): string {
  const [first = ""] = name?.trim() ?? "";
  return first.toLocaleUpperCase();
}

interface AvatarProps {
  /** Photos, tried one after another. */
  sources?: readonly (string | null | undefined)[];
  /** Initials or a symbol. */
  fallback: ReactNode;
  /** In full colour: the other party of a conversation, or the one chosen in a list. */
  vivid?: boolean;
  /** Gives the size. */
  className: string;
}

/** Decoration beside a name that is written out: screen readers pass over it. */
export function Avatar({ sources = [], fallback, vivid = false, className }: AvatarProps) {
  return (
    <span
      aria-hidden
      className={classes(
        "flex shrink-0 items-center justify-center overflow-hidden rounded-full text-sm font-bold",
        vivid ? "bg-linear-135 from-brand to-teal text-white" : "bg-brand-soft text-brand",
        className,
      )}
    >
      <SafeImage
        sources={sources}
        fallback={fallback}
        alt=""
        referrerPolicy="no-referrer"
        className="size-full object-cover"
      />
    </span>
  );
}
