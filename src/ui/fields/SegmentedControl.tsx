import type { LucideIcon } from "lucide-react";
import { classes } from "../classes";

interface Segment<Value extends string> {
  value: Value;
  label: string;
  icon?: LucideIcon;
}

interface SegmentedControlProps<Value extends string> {
  /** What is being chosen, for screen readers. */
  label: string;
  value: Value;
  onChange: (value: Value) => void;
  options: readonly Segment<Value>[];
  className?: string;
}

/** One of two to four short choices, all in view. More of them, or parts of a screen, are `Tabs`. */
export function SegmentedControl<Value extends string>({
  label,
  value,
  onChange,
  options,
  className,
}: SegmentedControlProps<Value>) {
  return (
    <fieldset
      aria-label={label}
      className={classes("grid auto-cols-fr grid-flow-col gap-1 rounded-lg bg-sunken p-1", className)}
    >
      {options.map(({ value: option, label: text, icon: Icon }) => (
        <button
          key={option}
          type="button"
          aria-pressed={option === value}
          onClick={() => onChange(option)}
          className={classes(
            "flex min-h-11 min-w-0 items-center justify-center gap-2 rounded-md px-1.5 py-1.5 text-sm leading-tight font-semibold transition-colors in-data-[text-size=xl]:text-xs",
            option === value
              ? "bg-surface text-brand shadow-sm dark:bg-brand dark:text-white"
              : "text-muted hover:text-ink",
          )}
        >
          {Icon && <Icon size={16} aria-hidden className="shrink-0" />}
          {text}
        </button>
      ))}
    </fieldset>
  );
}
