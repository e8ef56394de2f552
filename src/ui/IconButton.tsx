/*
 * Draws a round button whose only content is an icon, so its name comes from `label`. While
 * `loading` is set, a `Spinner` takes the icon's place and the button is disabled.
 */
import type { LucideIcon } from "lucide-react";
import type { ComponentProps } from "react";
import { classes } from "./classes";
import { Spinner } from "./Spinner";

interface IconButtonProps extends Omit<ComponentProps<"button">, "children"> {
  icon: LucideIcon;
  /** What the button does, for screen readers and as its tooltip. */
  label: string;
  variant?: "plain" | "outlined" | "brand" | "danger" | "listening";
  /**
   * Disables the button even when `disabled` is false, so a second press cannot start the work
   * again.
   */
  loading?: boolean;
  /** Set for arrows and chevrons, which point the other way in Arabic. */
  mirrored?: boolean;
}

const looks = {
  plain: "border-transparent text-muted hover:bg-sunken hover:text-ink",
  outlined: "border-line bg-surface text-ink shadow-sm hover:bg-sunken",
  brand: "border-transparent bg-brand text-white shadow-sm hover:bg-brand-strong",
  danger: "border-transparent text-danger hover:bg-danger-soft",
  listening: "animate-pulse border-transparent bg-danger text-white",
};

export function IconButton({
  icon: Icon,
  label,
  variant = "plain",
  loading = false,
  mirrored = false,
  disabled,
  className,
  ...rest
}: IconButtonProps) {
  // `rest` is spread last, so a caller's own `type`, `title` or `aria-label` replaces the one set
  // here. `disabled` and `className` are taken out beforehand and combined instead. The icon and
  // the default `Spinner` are both 20 wide.
  return (
    <button
      type="button"
      aria-label={label}
      title={label}
      disabled={disabled || loading}
      aria-busy={loading || undefined}
      className={classes(
        "inline-flex size-12 shrink-0 items-center justify-center rounded-full border transition-colors",
        "disabled:cursor-not-allowed disabled:opacity-50",
        looks[variant],
        className,
      )}
      {...rest}
    >
      {loading ? (
        <Spinner />
      ) : (
        <Icon size={20} aria-hidden className={classes(mirrored && "rtl:-scale-x-100")} />
      )}
    </button>
  );
}
