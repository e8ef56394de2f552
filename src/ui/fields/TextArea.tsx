import { type ComponentProps, type RefObject, useId, useRef } from "react";
import { classes } from "../classes";
import { FieldFrame, type FieldTexts, fieldLook, fieldMarks } from "./FieldFrame";
import { useGrowingBox } from "./useGrowingBox";

interface TextAreaProps
  extends FieldTexts,
    Omit<ComponentProps<"textarea">, "onChange" | "value" | "className" | "ref"> {
  ref?: RefObject<HTMLTextAreaElement | null>;
  value: string;
  onChange: (value: string) => void;
}

/** Grows with its text, up to half of the screen. */
export function TextArea({
  label,
  labelHidden,
  note,
  hint,
  error,
  className,
  ref,
  onChange,
  id,
  rows = 3,
  ...rest
}: TextAreaProps) {
  const ownId = useId();
  const ownBox = useRef<HTMLTextAreaElement>(null);
  const box = ref ?? ownBox;
  useGrowingBox(box);
  const texts = { label, labelHidden, note, hint, error, className };
  return (
    <FieldFrame id={id ?? ownId} {...texts}>
      <textarea
        {...rest}
        ref={box}
        {...fieldMarks(id ?? ownId, texts)}
        rows={rows}
        onChange={(event) => onChange(event.target.value)}
        className={classes(fieldLook, "block field-sizing-content max-h-[50vh] resize-none leading-normal")}
        style={{ minHeight: `calc(${rows}lh + 1.5rem)` }}
      />
    </FieldFrame>
  );
}
