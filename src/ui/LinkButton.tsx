import type { ComponentProps } from "react";
import { classes } from "./classes";

/** A lesser action among words: it reads like a link and is as easy to hit as a button. */
export function LinkButton({ className, ...rest }: ComponentProps<"button">) {
  return (
    <button
      type="button"
      className={classes(
        "inline-flex min-h-11 w-fit items-center gap-1.5 rounded-sm text-start text-sm font-semibold text-brand underline-offset-4 hover:underline",
        className,
      )}
      {...rest}
    />
  );
}
