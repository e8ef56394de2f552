import type { ComponentProps } from "react";
import { safeWebAddress } from "@/core/addresses";
import { classes } from "../classes";

/**
 * Opens a page of somebody else's beside the application, without telling it where the reader came from.
 * An address that is no web page leaves the words alone, as plain text.
 */
export function ExternalLink({ href, className, children, ...rest }: ComponentProps<"a">) {
  const address = safeWebAddress(href);
  if (!address) return <span>{children}</span>;
  return (
    <a
      href={address}
      target="_blank"
      rel="noopener noreferrer"
      className={classes("font-medium text-brand underline underline-offset-2 wrap-anywhere", className)}
      {...rest}
    >
      {children}
    </a>
  );
}
