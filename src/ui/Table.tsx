/*
 * Frames a table that scrolls sideways when it is wider than its room, with a heading row built
 * from `headings` and the body left to the caller.
 */
import type { ReactNode } from "react";
import { classes } from "./classes";
import { tabStopWhenScrolling } from "./display/tabStop";

interface TableProps {
  /**
   * Each text is also a React key, so it must be unique, an empty one included.
   */
  headings: readonly string[];
  /** Of the frame, in which the table scrolls. */
  className?: string;
  /** The rows. */
  children: ReactNode;
}

export function Table({ headings, className, children }: TableProps) {
  // The ref is an imported function, the same at every render, so React does not detach and attach
  // it again each time.
  return (
    <div
      ref={tabStopWhenScrolling}
      className={classes("@container overflow-x-auto rounded-md border border-line", className)}
    >
      <table className="w-full text-sm [&_:is(td,th)]:px-2 [&_:is(td,th)]:py-2.5 @lg:[&_:is(td,th)]:px-3.5">
        <thead className="sticky top-0 bg-sunken text-xs text-muted">
          <tr>
            {headings.map((heading) => (
              <th key={heading} scope="col" className="text-start font-semibold">
                {heading}
              </th>
            ))}
          </tr>
        </thead>
        <tbody className="divide-y divide-line">{children}</tbody>
      </table>
    </div>
  );
}
