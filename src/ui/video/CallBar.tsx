import type { ReactNode } from "react";
import { useCallOrRecording } from "@/session/callOrRecording";

interface CallBarProps {
  /** A small line above the name. */
  caption?: string;
  name: string;
  /** At the end of the bar: the way to hang up, the clock. */
  children?: ReactNode;
}

/** The dark bar above a video room: with whom one speaks. It stands there for as long as the call. */
export function CallBar({ caption, name, children }: CallBarProps) {
  useCallOrRecording(true);
  return (
    <div className="flex shrink-0 items-center gap-3 border-b border-white/10 bg-navy px-4 py-3 text-white low:py-1.5">
      <div className="min-w-0 flex-1">
        {caption && <p className="text-xs text-white/75">{caption}</p>}
        <h2 className="line-clamp-2 leading-snug font-bold wrap-anywhere">{name}</h2>
      </div>
      {children}
    </div>
  );
}
