import type { ReactNode } from "react";
import { classes } from "@/ui/classes";

interface ResultFrameProps {
  picture: ReactNode;
  name: string;
  /** Below the name, beside the picture. */
  about: ReactNode;
  selected: boolean;
  /** Of the line along its start. */
  colour?: string;
  /** A press anywhere but on its links and buttons. */
  onFocus: () => void;
  children: ReactNode;
}

/** One result of a search, which shows itself on the map when it is pressed. */
export function ResultFrame({ picture, name, about, selected, colour, onFocus, children }: ResultFrameProps) {
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: a shortcut; the name is a button that does the same
    <li
      aria-current={selected || undefined}
      onClick={({ target }) => (target as Element).closest("a, button") || onFocus()}
      style={{ borderInlineStartColor: selected ? undefined : colour }}
      className={classes(
        "flex shrink-0 cursor-pointer flex-col gap-3 rounded-xl border bg-surface p-4 text-sm shadow-sm transition-shadow hover:shadow-md",
        colour && "border-s-4",
        selected ? "border-brand ring-2 ring-brand/30" : "border-line",
      )}
    >
      <div className="flex items-start gap-3.5">
        {picture}
        <div className="flex min-w-0 flex-1 flex-col items-start gap-1">
          <h3 className="text-base leading-snug font-bold">
            <button type="button" onClick={onFocus} className="rounded-sm text-start">
              <span className="line-clamp-2 wrap-anywhere">{name}</span>
            </button>
          </h3>
          {about}
        </div>
      </div>
      {children}
    </li>
  );
}
