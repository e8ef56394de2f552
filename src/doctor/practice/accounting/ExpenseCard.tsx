/*
 * Draws one expense as a list item whose whole top row is a button. Pressing it flips the card's
 * own expanded state, which adds the facts and the receipts below. Labels, hues and icons are
 * looked up in the shared lists of movements, with plainer badges for values that those lists
 * don't know.
 */
import { Building2, CalendarDays, CreditCard, StickyNote, Tag } from "lucide-react";
import { useState } from "react";
import { formatServerDate } from "@/core/dates";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Chevron } from "@/ui/Chevron";
import { classes } from "@/ui/classes";
import { Facts } from "@/ui/Facts";
import { Amount } from "./Amount";
import {
  type AccountingMovement,
  categoryLabel,
  choiceLabel,
  ExpenseCategories,
  movementStatus,
  PaymentMethods,
} from "./movements";
import { Receipts } from "./Receipts";

/** An expense that unfolds to its details. */
export function ExpenseCard({ access, expense }: { access: BackendAccess; expense: AccountingMovement }) {
  const { t, locale } = useI18n();
  // Each card keeps its own state, so several can be open at once. Receipts is mounted only while
  // the card is open.
  const [expanded, setExpanded] = useState(false);
  // The status found may have another id than the expense's own. Then the badge shows the label
  // alone, since spreading `false` adds neither hue nor icon.
  const status = movementStatus(expense);
  // May be empty; the `&&` below then skips the label lookup and hands the empty value on to
  // Facts.
  const { payment_method: method } = expense;
  // A function rather than a list, so that dates and labels are worked out only for an open card.
  const details = () => [
    { icon: Building2, label: t("acc_supplier"), value: expense.supplier_name },
    {
      icon: CalendarDays,
      label: t("acc_expense_date"),
      value: formatServerDate(expense.occurred_at, locale),
    },
    {
      icon: CreditCard,
      label: t("acc_payment_method"),
      value: method && choiceLabel(t, PaymentMethods, method),
    },
    { icon: StickyNote, label: t("acc_notes"), value: expense.notes, wide: true },
  ];

  // A category that isn't in ExpenseCategories gets the hue "slate". The description is cut to one
  // line while folded and wraps in full once open, so a long text can be read without leaving the
  // list.
  return (
    <li className="rounded-lg border border-line bg-surface shadow-sm">
      <button
        type="button"
        aria-expanded={expanded}
        onClick={() => setExpanded(!expanded)}
        className="grid w-full grid-cols-[minmax(0,1fr)_auto] items-center gap-x-3 gap-y-2 rounded-lg p-4 text-start"
      >
        <span className="flex flex-wrap gap-1.5 max-sm:col-span-2">
          <Badge icon={Tag} hue={ExpenseCategories.find(({ id }) => id === expense.category)?.hue ?? "slate"}>
            {categoryLabel(t, expense)}
          </Badge>
          <Badge {...(status.id === expense.status && { hue: status.hue, icon: status.icon })}>
            {t(status.label)}
          </Badge>
          {expense.type === "commission" && <Badge hue="amber">{t("acc_type_commission")}</Badge>}
        </span>
        <bdi
          className={classes(
            "max-w-full justify-self-start text-sm font-semibold max-sm:large-text:col-span-2 sm:row-start-2",
            expanded ? "wrap-anywhere" : "truncate",
          )}
        >
          {expense.description}
        </bdi>
        <span className="col-start-2 flex items-center gap-2 sm:row-span-2 sm:row-start-1">
          <Amount movement={expense} />
          <Chevron />
        </span>
      </button>
      {expanded && (
        <div className="flex flex-col gap-2 border-t border-line p-4">
          <Facts facts={details()} className="grid gap-3 sm:grid-cols-3" />
          <Receipts access={access} movement={expense} />
        </div>
      )}
    </li>
  );
}
