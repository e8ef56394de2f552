import type { ComponentProps } from "react";
import { classes } from "@/ui/classes";
import { TextField } from "@/ui/fields/TextField";
import { typedPin } from "./pin";

/** Takes four digits and nothing else. */
export function PinField({ onChange, className, ...rest }: ComponentProps<typeof TextField>) {
  return (
    <TextField
      inputMode="numeric"
      autoComplete="off"
      placeholder="• • • •"
      {...rest}
      onChange={(text) => onChange(typedPin(text))}
      className={classes(
        "[&_input]:text-center! [&_input]:font-bold [&_input]:px-1 [&_input]:tracking-widest",
        className,
      )}
    />
  );
}
