import type { ComponentProps } from "react";
import { TextField } from "./TextField";
import type { CheckedText } from "./useCheckedText";
import { type NumberRules, useNumberText } from "./useNumberText";

type NumberFieldProps = NumberRules &
  Pick<CheckedText, "onReadable" | "nothingStored"> &
  Omit<ComponentProps<typeof TextField>, keyof NumberRules | "type" | "step">;

/** Hands on "72.5" for "72,5", whatever the browser's language. What is no number never leaves the field. */
export function NumberField({
  decimals,
  signed,
  min,
  max,
  onReadable,
  nothingStored,
  ...rest
}: NumberFieldProps) {
  const checked = { ...rest, onReadable, nothingStored };
  const { input, error } = useNumberText(checked, { decimals, signed, min, max });
  return <TextField autoComplete="off" {...rest} {...input} error={error ?? rest.error} />;
}
