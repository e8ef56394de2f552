/*
 * Draws a button that opens and closes something its parent holds. It keeps no state: a click
 * hands over the opposite of `open`, and nothing changes until the parent passes that back.
 */
import { ChevronDown, ChevronUp } from "lucide-react";
import { Button } from "@/ui/Button";
import { useWording } from "./wording";

interface ToggleProps {
  open: boolean;
  /** What opening shows; an open one always offers to hide it. */
  label: string;
  onChange: (open: boolean) => void;
}

export function Toggle({ open, label, onChange }: ToggleProps) {
  const { say } = useWording();
  return (
    <Button
      variant="secondary"
      icon={open ? ChevronUp : ChevronDown}
      aria-expanded={open}
      onClick={() => onChange(!open)}
      className="sm:self-start"
    >
      {open ? say("sh_hide") : label}
    </Button>
  );
}
