import { ChevronDown } from "lucide-react";

/** Ends a button that opens a section, and turns by that button's `aria-expanded`. */
export function Chevron() {
  return (
    <ChevronDown
      size={18}
      aria-hidden
      className="ms-auto shrink-0 text-muted transition-transform in-aria-expanded:rotate-180"
    />
  );
}
