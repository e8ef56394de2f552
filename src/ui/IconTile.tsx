import type { LucideIcon } from "lucide-react";
import { classes } from "./classes";
import { type Tone, toneLook } from "./display/tone";

interface IconTileProps {
  icon: LucideIcon;
  tone?: Tone;
  size?: "md" | "lg";
  className?: string;
}

/** A symbol in its coloured tile, before a row, a card's title or a menu entry. */
export function IconTile({ icon: Icon, tone = "brand", size = "md", className }: IconTileProps) {
  return (
    <span
      aria-hidden
      className={classes(
        "flex shrink-0 items-center justify-center",
        size === "md" ? "size-11 rounded-md" : "size-16 rounded-lg",
        toneLook[tone],
        className,
      )}
    >
      <Icon size={size === "md" ? 20 : 30} />
    </span>
  );
}
