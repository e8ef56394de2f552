import { Check } from "lucide-react";
import type { ComponentProps } from "react";
import { Chip } from "@/ui/fields/Chip";

/** A chip of which any number can be chosen: those carry a tick. */
export function ToggleChip({ children, ...chip }: ComponentProps<typeof Chip>) {
  return (
    <Chip {...chip}>
      <span className="flex items-center gap-2 py-1.5 text-sm">
        {chip.pressed && <Check size={16} strokeWidth={3} aria-hidden className="shrink-0" />}
        {children}
      </span>
    </Chip>
  );
}
