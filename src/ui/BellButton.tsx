import { Bell } from "lucide-react";
import type { ComponentProps } from "react";
import { Counter } from "./Counter";
import { classes } from "./classes";

interface BellButtonProps extends Omit<ComponentProps<"button">, "children"> {
  label: string;
  /** What is new; nothing shows for 0. */
  count: number;
  /** Its panel is open. */
  open: boolean;
}

/** The bell of a navigation bar, with the number of what is new. */
export function BellButton({ label, count, open, className, ...rest }: BellButtonProps) {
  return (
    <button
      type="button"
      title={label}
      aria-label={label}
      aria-haspopup="dialog"
      aria-expanded={open}
      className={classes(
        "relative flex size-11 shrink-0 items-center justify-center rounded-full border border-line bg-surface text-ink shadow-sm transition-colors hover:bg-sunken",
        className,
      )}
      {...rest}
    >
      <Bell size={20} aria-hidden />
      {count > 0 && (
        <Counter tone="danger" onCorner>
          {count > 9 ? "9+" : count}
        </Counter>
      )}
    </button>
  );
}
