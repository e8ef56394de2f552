import type { ComponentProps, SyntheticEvent } from "react";
import { TextField } from "@/ui/fields/TextField";

export function openNativePicker(event: SyntheticEvent<HTMLInputElement>) {
  try {
    event.currentTarget.showPicker();
  } catch {
    // Not every browser has one, and none opens it unasked. The field can still be typed in.
  }
}

/** A date or a time whose picker opens wherever the field is pressed. */
export function PickerField(props: ComponentProps<typeof TextField> & { type: "date" | "time" }) {
  return <TextField onClick={openNativePicker} onFocus={openNativePicker} {...props} />;
}
