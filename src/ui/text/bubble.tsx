import type { ComponentProps } from "react";
import { classes } from "../classes";

const looks = {
  own: "self-end rounded-ee-sm border-transparent bg-brand text-white",
  other: "self-start rounded-es-sm border-line bg-surface",
  failure: "self-start rounded-es-sm border-danger-line bg-danger-soft text-danger",
};

/** A message of any conversation: one's own in blue at the end side, the other's on white. */
export const bubbleLook = (whose: keyof typeof looks) =>
  classes("rounded-lg border px-4 py-2.5 wrap-break-word", looks[whose]);

/** The other side is writing. */
export function TypingDots(props: ComponentProps<"div">) {
  return (
    <div {...props} className={classes(bubbleLook("other"), "flex min-h-11 items-center gap-1")}>
      {[0, 150, 300].map((delay) => (
        <span
          key={delay}
          style={{ animationDelay: `${delay}ms` }}
          className="size-2 animate-bounce rounded-full bg-faint"
        />
      ))}
    </div>
  );
}
