import type { ReactNode } from "react";
import type { RecordId } from "@/core/ids";
import { classes } from "@/ui/classes";
import { tabStopWhenScrolling } from "@/ui/display/tabStop";

export interface LedgerColumn<Row> {
  heading: string;
  /** The heading is read out but not drawn. */
  headingHidden?: boolean;
  /** For the heading and the cells alike: side, width, and from which screen on the column shows. */
  className?: string;
  cell: (row: Row) => ReactNode;
}

interface LedgerProps<Row> {
  label: string;
  columns: readonly LedgerColumn<Row>[];
  rows: readonly Row[];
  isFaded?: (row: Row) => boolean;
  /** More than a tablet has room for side by side. */
  manyColumns?: boolean;
}

/** A table of the books. Where they don't fit side by side, a row's cells flow over as many lines as they need. */
export function Ledger<Row extends { id: RecordId }>({
  label,
  columns,
  rows,
  isFaded,
  manyColumns,
}: LedgerProps<Row>) {
  return (
    <div
      ref={tabStopWhenScrolling}
      className={classes("relative overflow-x-auto", manyColumns ? "@container/many-columns" : "@container")}
    >
      <table aria-label={label} className="w-full text-start text-sm stacked:block">
        <thead className="text-start text-xs text-muted stacked:sr-only">
          <tr>
            {columns.map(({ heading, headingHidden, className }) => (
              <th
                key={heading}
                scope="col"
                className={classes("px-2 pb-2 font-semibold text-start @3xl:px-3.5", className)}
              >
                <span className={classes(headingHidden && "sr-only")}>{heading}</span>
              </th>
            ))}
          </tr>
        </thead>
        <tbody className="stacked:block">
          {rows.map((row) => (
            <tr
              key={row.id}
              className={classes(
                "flex-wrap items-center gap-x-3 gap-y-1 border-t border-line stacked:flex stacked:py-2.5 stacked:first:border-t-0",
                isFaded?.(row) && "text-muted line-through grayscale",
              )}
            >
              {columns.map(({ heading, className, cell }) => (
                <td key={heading} className={classes("px-2 py-2 @3xl:px-3.5 stacked:p-0", className)}>
                  {cell(row)}
                </td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
}
