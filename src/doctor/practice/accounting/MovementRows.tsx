/*
 * Describes the columns of the movements table and hands them with the rows to Ledger, which calls
 * each cell function once per row. It holds no state: pressing a button in the last column only
 * reports the movement to the caller through onInvoice or onDelete.
 */
import { FileText, Trash2 } from "lucide-react";
import { formatServerDate } from "@/core/dates";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { IconButton } from "@/ui/IconButton";
import { Amount } from "./Amount";
import { Ledger, type LedgerColumn } from "./Ledger";
import {
  type AccountingMovement,
  choiceLabel,
  isActive,
  MovementSources,
  MovementTypes,
  movementStatus,
} from "./movements";
import { Receipts } from "./Receipts";

interface MovementRowsProps {
  access: BackendAccess;
  rows: readonly AccountingMovement[];
  /**
   * Without it no row offers an invoice.
   */
  onInvoice?: (movement: AccountingMovement) => void;
  /**
   * Called at the press, before anything is deleted; asking for confirmation and sending the
   * request are left to the caller.
   */
  onDelete: (movement: AccountingMovement) => void;
}

/** One page of the book. */
export function MovementRows({ access, rows, onInvoice, onDelete }: MovementRowsProps) {
  const { t, locale } = useI18n();
  // Ledger uses the headings as React keys, for the header and for each row's cells. Two columns
  // must therefore never share a translated heading, and a hidden heading still needs its text.
  const columns: LedgerColumn<AccountingMovement>[] = [
    {
      heading: t("acc_type"),
      className: "whitespace-nowrap",
      // A type that isn't in MovementTypes still gets a badge, without hue or icon; its label is
      // left to choiceLabel.
      cell({ type }) {
        const known = MovementTypes.find(({ id }) => id === type);
        return (
          <Badge hue={known?.hue} icon={known?.icon}>
            {choiceLabel(t, MovementTypes, type)}
          </Badge>
        );
      },
    },
    {
      heading: t("acc_col_description"),
      className: "w-full max-w-0 stacked:-order-1 stacked:max-w-none",
      // `w-full max-w-0` makes this column take the width that the others leave, without long text
      // stretching the table. When stacked, the order of -1 moves it to the front of the row. The
      // title holds the whole description, as the text is clamped to two lines.
      cell: (movement) => (
        <>
          <p title={movement.description} className="line-clamp-2 font-semibold wrap-anywhere">
            <bdi>{movement.description}</bdi>
          </p>
          <p className="truncate text-xs text-muted">
            <bdi>{movement.external_reference}</bdi>
          </p>
          <Receipts access={access} movement={movement} />
        </>
      ),
    },
    {
      heading: t("acc_source"),
      className: "whitespace-nowrap max-sm:hidden",
      // Columns give way as the screen narrows: the date needs lg, the status md and this one sm.
      // Type, description, amount and actions remain at any width.
      cell: ({ source }) => source && <Badge>{choiceLabel(t, MovementSources, source)}</Badge>,
    },
    {
      heading: t("acc_col_amount"),
      className: "text-end!",
      cell: (movement) => <Amount movement={movement} />,
    },
    {
      heading: t("acc_status"),
      className: "whitespace-nowrap max-md:hidden",
      cell(movement) {
        const { hue, icon, label } = movementStatus(movement);
        return (
          <Badge hue={hue} icon={icon}>
            {t(label)}
          </Badge>
        );
      },
    },
    {
      heading: t("acc_col_date"),
      className: "text-xs whitespace-nowrap text-muted max-lg:hidden",
      cell: ({ occurred_at }) => formatServerDate(occurred_at, locale, true),
    },
    {
      heading: t("acc_actions"),
      headingHidden: true,
      className: "ms-auto",
      // An invoice is offered only for an active movement whose type is exactly "income"; a
      // commission, for instance, gets the delete button alone. Deleting is offered on inactive
      // rows too.
      cell: (movement) => (
        <div className="flex justify-end *:size-10">
          {onInvoice && movement.type === "income" && isActive(movement) && (
            <IconButton icon={FileText} label={t("inv_from_income")} onClick={() => onInvoice(movement)} />
          )}
          <IconButton
            icon={Trash2}
            variant="danger"
            label={t("acc_delete")}
            onClick={() => onDelete(movement)}
          />
        </div>
      ),
    },
  ];
  // Narrow screens have no column for the status: there, too, a cancelled row must not look like money.
  return (
    <Ledger
      manyColumns
      label={t("acc_tab_movements")}
      columns={columns}
      rows={rows}
      isFaded={(row) => !isActive(row)}
    />
  );
}
