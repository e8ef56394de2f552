import type { ReactNode } from "react";
import { safeWebAddress } from "@/core/addresses";

interface OutsideLinkProps {
  address: string | null | undefined;
  className?: string;
  children: ReactNode;
}

/** Opens a page that somebody else named, in a tab of its own. What is no web address stays text. */
export function OutsideLink({ address, className = "text-brand underline", children }: OutsideLinkProps) {
  const href = safeWebAddress(address);
  if (!href) return children;
  return (
    <a href={href} target="_blank" rel="noopener noreferrer" className={className}>
      {children}
    </a>
  );
}
