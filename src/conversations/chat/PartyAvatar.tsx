import { classes } from "@/ui/classes";

/** The other party's initials. `className` gives the size. */
export function PartyAvatar({ initials, className }: { initials: string; className: string }) {
  return (
    <span
      aria-hidden
      className={classes(
        "flex shrink-0 items-center justify-center rounded-full bg-linear-135 from-brand to-teal font-bold text-white",
        className,
      )}
    >
      {initials}
    </span>
  );
}

/** Of a control in a `group`: a mouse finds it by pointing at the group; a finger always sees it. */
export const SHOWN_ON_HOVER =
  "transition-opacity pointer-fine:not-group-hover:not-group-focus-within:opacity-0";
