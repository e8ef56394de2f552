/*
 * Narrows the movements to expenses, sums the active ones by category, and filters the list by
 * category and search text. The chips and the select are two views of the same choice: both set
 * `chosen`, and both show the checked `category` derived from it.
 */
import { ReceiptText, Tag } from "lucide-react";
import { useMemo, useState } from "react";
import { formatMoney } from "@/core/money";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { EmptyState } from "@/ui/EmptyState";
import { Chip, ChipRow } from "@/ui/fields/Chip";
import { SearchField } from "@/ui/fields/SearchField";
import { SelectField } from "@/ui/fields/SelectField";
import { LongList } from "@/ui/LongList";
import { ExpenseCard } from "./ExpenseCard";
import {
  type AccountingMovement,
  categoryLabel,
  categoryTotals,
  isActive,
  isExpenseLike,
  mentions,
} from "./movements";

/**
 * How many categories get a chip. The rest are reached through the select: with ten categories
 * there are eight chips, but ten options besides "all".
 */
const CHIPS = 8;

interface ExpensesListProps extends BackendAccess {
  movements: readonly AccountingMovement[];
  /**
   * Only formats the totals. Nothing here filters the movements by currency, so the caller must
   * pass movements that belong to it.
   */
  currency: string;
}

/** What went out, with the total of each category. */
export function ExpensesList({ movements, currency, ...access }: ExpensesListProps) {
  const { t, locale } = useI18n();
  const [search, setSearch] = useState("");
  // Holds "all" or a category's translated label, not its id. After a change of language the old
  // label no longer matches any total, and the list falls back to "all".
  const [chosen, setChosen] = useState("all");

  // Kept between renders, so typing in the search field doesn't filter the movements and add up
  // the totals again.
  const expenses = useMemo(() => movements.filter(isExpenseLike), [movements]);
  // Inactive expenses are left out of the sums but not out of the list. A category that has
  // nothing but inactive ones gets no chip and no option, yet its cards still appear under "all".
  const totals = useMemo(() => categoryTotals(expenses.filter(isActive), t), [expenses, t]);
  // In another currency the chosen category may not exist; the list must agree with its selector.
  const category = totals.some(([label]) => label === chosen) ? chosen : "all";
  // An expense must pass both tests. Categories are compared by the label that categoryLabel
  // gives, because `category` is such a label too.
  const shown = expenses.filter(
    (expense) =>
      (category === "all" || categoryLabel(t, expense) === category) &&
      mentions(search, expense.description, expense.supplier_name),
  );

  // Pressing the chip that is already pressed goes back to "all".
  return (
    <>
      {totals.length > 0 && (
        <ChipRow label={t("acc_expenses_title")} labelHidden>
          {totals.slice(0, CHIPS).map(([label, total]) => (
            <Chip
              key={label}
              pressed={label === category}
              onClick={() => setChosen(label === category ? "all" : label)}
            >
              <span className="flex items-center gap-2">
                <Tag size={14} aria-hidden className="shrink-0" />
                {label}{" "}
                <bdi className="font-bold whitespace-nowrap">{formatMoney(total, currency, locale)}</bdi>
              </span>
            </Chip>
          ))}
        </ChipRow>
      )}
      <div className="grid grid-cols-1 gap-2 sm:grid-cols-[1fr_18rem]">
        <SearchField label={t("acc_search_expense")} value={search} onChange={setSearch} />
        <SelectField
          label={t("acc_category")}
          labelHidden
          value={category}
          onChange={setChosen}
          options={[
            { value: "all", label: t("acc_all_categories") },
            ...totals.map(([label]) => ({ value: label, label })),
          ]}
        />
      </div>
      {shown.length === 0 ? (
        <EmptyState icon={ReceiptText} title={t("acc_no_expenses")} text={t("acc_no_expenses_sub")} />
      ) : (
        <LongList items={shown} rowHeight={6} className="flex flex-col gap-2">
          {(expense) => <ExpenseCard key={expense.id} access={access} expense={expense} />}
        </LongList>
      )}
    </>
  );
}
