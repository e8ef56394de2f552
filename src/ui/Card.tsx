import type { ComponentProps } from "react";
import { classes } from "./classes";

/** Frames a section. The caller sets the inner spacing: `<Card className="p-5">`. */
export function Card({ className, ...rest }: ComponentProps<"section">) {
  return (
    <section className={classes("rounded-xl border border-line bg-surface shadow-sm", className)} {...rest} />
  );
}
