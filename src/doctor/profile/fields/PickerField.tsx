import type { ComponentProps, SyntheticEvent } from "react";
import { DateField } from "@/ui/fields/DateField";
import { TextField } from "@/ui/fields/TextField";

export function openNativePicker(event: SyntheticEvent<HTMLInputElement>) {
  try {
    event.currentTarget.showPicker();
  } catch {
    // Not every browser has one, and none opens it unasked. The field can still be typed in.
  }
}

/** A date or a time whose picker opens wherever the field is pressed. */
export function PickerField({ type, ...rest }: ComponentProps<typeof TextField> & { type: "date" | "time" }) {
  const opening = { onClick: openNativePicker, onFocus: openNativePicker };
  return type === "date" ? (
    <DateField {...opening} {...rest} />
  ) : (
    <TextField type={type} {...opening} {...rest} />
  );
}
