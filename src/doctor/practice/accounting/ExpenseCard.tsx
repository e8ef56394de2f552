import { Building2, CalendarDays, ChevronDown, CreditCard, StickyNote, Tag } from "lucide-react";
import { useState } from "react";
import { formatServerDate } from "@/core/dates";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { classes } from "@/ui/classes";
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
  const [expanded, setExpanded] = useState(false);
  const status = movementStatus(expense);
  const { payment_method: method } = expense;
  const details = () =>
    [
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
    ].filter(({ value }) => value);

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
          <Badge hue={status.id === expense.status ? status.hue : undefined}>{t(status.label)}</Badge>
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
          <ChevronDown size={18} aria-hidden className={classes("text-muted", expanded && "rotate-180")} />
        </span>
      </button>
      {expanded && (
        <div className="flex flex-col gap-2 border-t border-line p-4">
          <dl className="grid gap-3 sm:grid-cols-3">
            {details().map(({ icon: Icon, label, value, wide }) => (
              <div key={label} className={classes(wide && "col-span-full")}>
                <dt className="flex items-center gap-1.5 text-xs text-muted">
                  <Icon size={14} aria-hidden />
                  {label}
                </dt>
                <dd className="text-sm wrap-anywhere whitespace-pre-line">
                  <bdi>{value}</bdi>
                </dd>
              </div>
            ))}
          </dl>
          <Receipts access={access} movement={expense} />
        </div>
      )}
    </li>
  );
}
