import type { LucideIcon } from "lucide-react";
import { classes } from "../classes";

interface ChoiceTileProps {
  icon: LucideIcon;
  title: string;
  text: string;
  pressed: boolean;
  onClick: () => void;
  className?: string;
}

/** One of a few choices that need a line of explanation. Shorter ones are a `Chip`. */
export function ChoiceTile({ icon: Icon, title, text, pressed, onClick, className }: ChoiceTileProps) {
  return (
    <button
      type="button"
      aria-pressed={pressed}
      onClick={onClick}
      className={classes(
        "flex min-h-14 shrink-0 items-start gap-x-2.5 gap-y-1.5 rounded-md border p-3 text-start transition-colors",
        pressed ? "border-brand bg-brand-soft text-brand" : "border-line bg-surface hover:border-line-strong",
        className,
      )}
    >
      <Icon size={20} aria-hidden className={classes("shrink-0", !pressed && "text-muted")} />
      <span className="min-w-0 wrap-break-word">
        <span className="block text-sm leading-5 font-semibold">{title}</span>
        <span className="mt-0.5 block text-xs text-muted">{text}</span>
      </span>
    </button>
  );
}
