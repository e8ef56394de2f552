import type { LucideIcon } from "lucide-react";
import { classes } from "./classes";
import { type Hue, hueLook } from "./display/hue";
import { type Tone, toneLook } from "./display/tone";

const sizes = {
  sm: { tile: "size-9 rounded-[0.75rem]", icon: 18 },
  md: { tile: "size-11 rounded-md", icon: 20 },
  lg: { tile: "size-16 rounded-lg", icon: 30 },
};

interface IconTileProps {
  icon: LucideIcon;
  tone?: Tone;
  /** In place of a tone, for what only tells kinds apart. */
  hue?: Hue;
  size?: keyof typeof sizes;
  className?: string;
}

/** A symbol in its coloured tile, before a row, a card's title or a menu entry. */
export function IconTile({ icon: Icon, tone = "brand", hue, size = "md", className }: IconTileProps) {
  return (
    <span
      aria-hidden
      className={classes(
        "flex shrink-0 items-center justify-center",
        sizes[size].tile,
        hue ? hueLook(hue) : toneLook[tone],
        className,
      )}
    >
      <Icon size={sizes[size].icon} />
    </span>
  );
}
