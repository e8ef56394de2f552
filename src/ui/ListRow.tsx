import { ChevronRight } from "lucide-react";
import type { ReactNode } from "react";
import { classes } from "./classes";

interface ListRowProps {
  /** An `Avatar` or an `IconTile`. */
  start?: ReactNode;
  title: ReactNode;
  text?: ReactNode;
  /** A badge, a time, a switch. */
  end?: ReactNode;
  /** Makes the whole row a button with a chevron. */
  onClick?: () => void;
  className?: string;
}

/** One thing of a list: in a `Card`, with `divide-y` between the rows. */
export function ListRow({ start, title, text, end, onClick, className }: ListRowProps) {
  const look = classes(
    "flex min-h-16 w-full items-center gap-3.5 px-5 py-3 text-start max-sm:large-text:gap-2.5 max-sm:large-text:px-3",
    className,
  );
  const content = (
    <>
      {start}
      <span className="flex min-w-0 flex-1 flex-wrap items-center gap-x-3 gap-y-1.5">
        <span className="min-w-0 flex-1 basis-40">
          <span className="block text-sm font-semibold wrap-break-word">{title}</span>
          {text && <span className="mt-0.5 block text-xs wrap-break-word text-muted">{text}</span>}
        </span>
        {end && <span className="flex items-center gap-2 text-sm text-muted">{end}</span>}
      </span>
    </>
  );
  if (!onClick) return <div className={look}>{content}</div>;
  return (
    <button type="button" onClick={onClick} className={classes(look, "transition-colors hover:bg-sunken/60")}>
      {content}
      <ChevronRight size={20} aria-hidden className="shrink-0 text-faint rtl:-scale-x-100" />
    </button>
  );
}
