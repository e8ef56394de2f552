import type { LucideIcon } from "lucide-react";
import type { ComponentProps } from "react";
import { classes } from "./classes";
import { Spinner } from "./Spinner";

export type ButtonVariant = "primary" | "secondary" | "soft" | "success" | "danger" | "destructive" | "ghost";
export type ButtonSize = "sm" | "md" | "lg";

interface ButtonProps extends ComponentProps<"button"> {
  /** One primary button a screen. "danger" offers to destroy something, "destructive" then does it. */
  variant?: ButtonVariant;
  size?: ButtonSize;
  icon?: LucideIcon;
  /** Shows the spinner and takes no presses. */
  loading?: boolean;
}

const looks: Record<ButtonVariant, string> = {
  primary: "border-transparent bg-brand text-white shadow-sm hover:bg-brand-strong",
  secondary: "border-line-strong bg-surface text-ink hover:bg-sunken",
  soft: "border-transparent bg-brand-soft text-brand hover:border-brand-line",
  success: "border-transparent bg-success text-white shadow-sm hover:brightness-90",
  danger: "border-danger-line bg-surface text-danger hover:bg-danger-soft",
  destructive: "border-transparent bg-danger text-white shadow-sm hover:bg-danger-strong",
  ghost: "border-transparent text-muted hover:bg-sunken hover:text-ink",
};

const sizes: Record<ButtonSize, string> = {
  sm: "min-h-10 gap-1.5 px-3.5 py-1.5 text-xs",
  md: "min-h-12 gap-2 px-5 py-2.5 text-sm",
  lg: "min-h-14 gap-2.5 px-7 py-3 text-base",
};

export const buttonLook = (variant: ButtonVariant, size: ButtonSize) =>
  classes(
    "inline-flex items-center justify-center rounded-md border text-center font-semibold transition-colors",
    "disabled:cursor-not-allowed disabled:opacity-50",
    looks[variant],
    sizes[size],
  );

export function Button({
  variant = "primary",
  size = "md",
  icon: Icon,
  loading = false,
  disabled,
  className,
  children,
  ...rest
}: ButtonProps) {
  return (
    <button
      type="button"
      disabled={disabled || loading}
      aria-busy={loading || undefined}
      className={classes(buttonLook(variant, size), className)}
      {...rest}
    >
      {loading ? <Spinner size={16} /> : Icon && <Icon size={16} aria-hidden className="shrink-0" />}
      {children}
    </button>
  );
}
