/*
 * Wraps a picture and lays a labelled check over its lower end corner. The wrapper is the check's
 * positioning parent and stays when there is no check, so the picture keeps its place either way.
 */
import { Check } from "lucide-react";
import type { ReactNode } from "react";

interface VerifiedMarkProps {
  label: string;
  /**
   * An `undefined` passed on from data counts as true here; not known must be given as false.
   */
  verified?: boolean;
  /** The picture. */
  children: ReactNode;
}

/** The green check in the corner of a verified doctor's picture. */
export function VerifiedMark({ label, verified = true, children }: VerifiedMarkProps) {
  return (
    <span className="relative block shrink-0 self-start">
      {children}
      {verified && (
        <span
          role="img"
          aria-label={label}
          title={label}
          className="absolute -end-1 -bottom-1 grid size-6 place-items-center rounded-full bg-success text-white ring-2 ring-surface"
        >
          <Check size={14} strokeWidth={3} aria-hidden />
        </span>
      )}
    </span>
  );
}
