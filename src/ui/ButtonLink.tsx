import type { LucideIcon } from "lucide-react";
import type { ComponentProps } from "react";
import { safeWebAddress } from "@/core/addresses";
import { type ButtonSize, type ButtonVariant, buttonLook } from "./Button";
import { classes } from "./classes";

interface ButtonLinkProps extends ComponentProps<"a"> {
  variant?: ButtonVariant;
  size?: ButtonSize;
  icon?: LucideIcon;
}

/** A button that dials a "tel:" address or opens somebody else's page. Any other address draws nothing. */
export function ButtonLink({
  href,
  variant = "secondary",
  size = "md",
  icon: Icon,
  className,
  children,
  ...rest
}: ButtonLinkProps) {
  const page = safeWebAddress(href);
  if (!page && !href?.startsWith("tel:")) return null;
  return (
    <a
      href={page ?? href}
      {...(page && { target: "_blank", rel: "noopener noreferrer" })}
      className={classes(buttonLook(variant, size), className)}
      {...rest}
    >
      {Icon && <Icon size={16} aria-hidden className="shrink-0" />}
      {children}
    </a>
  );
}
