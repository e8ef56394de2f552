/*
 * Draws the square that stands for an attachment by its kind: fileKindOf picks the label and hue
 * from the name and, if given, the type, and isMine swaps that hue for a dark veil.
 */
import { classes } from "@/ui/classes";
import { hueLook } from "@/ui/display/hue";
import { fileKindOf } from "../chat/attachments";

interface FileKindBadgeProps {
  name: string;
  type?: string;
  /** It stands in one's own, blue bubble. */
  isMine?: boolean;
}

export function FileKindBadge({ name, type, isMine }: FileKindBadgeProps) {
  const { label, hue } = fileKindOf(name, type);
  return (
    <span
      className={classes(
        "flex size-11 shrink-0 items-center justify-center rounded-sm text-xs font-bold",
        isMine ? "bg-black/20" : hueLook(hue),
      )}
    >
      {label}
    </span>
  );
}
