/*
 * Sets a remark apart in a muted box; its icon is decoration and hidden from screen readers.
 */
import { Info } from "lucide-react";
import type { ReactNode } from "react";

export function InfoNote({ children }: { children: ReactNode }) {
  return (
    <p className="flex gap-2.5 rounded-md bg-sunken p-3 text-sm text-muted">
      <Info size={18} aria-hidden className="mt-0.5 shrink-0" />
      {children}
    </p>
  );
}
