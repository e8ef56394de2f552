import { ChevronDown } from "lucide-react";
import { type ComponentProps, useId } from "react";
import { classes } from "../classes";
import { FieldFrame, type FieldTexts, fieldLook, fieldMarks } from "./FieldFrame";

export interface Choice<Value extends string = string> {
  value: Value;
  label: string;
}

interface SelectFieldProps<Value extends string>
  extends FieldTexts,
    Omit<ComponentProps<"select">, "onChange" | "value" | "className" | "children"> {
  /** The empty text while nothing is chosen. */
  value: Value | "";
  onChange: (value: Value) => void;
  options: readonly Choice<Value>[];
  /** Stands in the field while nothing is chosen. */
  placeholder?: string;
}

export function SelectField<Value extends string>({
  label,
  labelHidden,
  note,
  hint,
  error,
  className,
  onChange,
  options,
  placeholder,
  id,
  ...rest
}: SelectFieldProps<Value>) {
  const ownId = useId();
  const texts = { label, labelHidden, note, hint, error, className };
  return (
    <FieldFrame id={id ?? ownId} {...texts}>
      <div className="relative">
        <select
          {...rest}
          {...fieldMarks(id ?? ownId, texts)}
          onChange={(event) => onChange(event.target.value as Value)}
          className={classes(fieldLook, "appearance-none truncate pe-11")}
        >
          {placeholder !== undefined && (
            <option value="" disabled>
              {placeholder}
            </option>
          )}
          {options.map((option) => (
            <option key={option.value} value={option.value}>
              {option.label}
            </option>
          ))}
        </select>
        <ChevronDown
          size={18}
          aria-hidden
          className="pointer-events-none absolute inset-y-0 end-4 my-auto text-muted"
        />
      </div>
    </FieldFrame>
  );
}
