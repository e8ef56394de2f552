import { ArrowLeftRight, ChartNoAxesCombined, Minus, Plus, ReceiptText } from "lucide-react";
import { useMemo, useState } from "react";
import { formatMoney } from "@/core/money";
import { capFirst } from "@/i18n/capFirst";
import { useI18n } from "@/i18n/useI18n";
import { BarChart } from "@/ui/BarChart";
import { useWideScreen } from "@/ui/display/useWideScreen";
import { SelectField } from "@/ui/fields/SelectField";
import { IconTile } from "@/ui/IconTile";
import { Shortcuts } from "@/ui/Shortcuts";
import { TitledCard } from "@/ui/TitledCard";
import { BookHeader } from "../accounting/BookHeader";
import type { AccountingCurrency, AccountingMovement } from "../accounting/movements";
import { dashboardFigures, monthsUpTo } from "./figures";
import { MonthFigures } from "./MonthFigures";
import { PendingMovements } from "./PendingMovements";
import { RecentMovements } from "./RecentMovements";
import { SplitPanel } from "./SplitPanel";

interface AccountingDashboardProps {
  /** Those in the chosen currency, the cancelled ones too. */
  movements: readonly AccountingMovement[];
  /** Such as "2026-03". */
  month: string;
  onMonthChange: (month: string) => void;
  currency: AccountingCurrency;
  onCurrencyChange: (currency: AccountingCurrency) => void;
  onNew: (type: "income" | "expense") => void;
  onTab: (tab: "movements" | "expenses") => void;
}

/** A month of the practice's money on one page. */
export function AccountingDashboard({
  movements,
  month,
  onMonthChange,
  currency,
  onCurrencyChange,
  onNew,
  onTab,
}: AccountingDashboardProps) {
  const { t, locale, language } = useI18n();
  // Arabic has no short names for the months, and six long ones don't fit on a phone.
  const barMonth = useWideScreen() || language !== "ar" ? "short" : "numeric";
  const [months] = useState(() => monthsUpTo(new Date(), 12));
  const figures = useMemo(() => dashboardFigures(movements, month), [movements, month]);
  const named = (date: Date, form: Intl.DateTimeFormatOptions) =>
    capFirst(date.toLocaleDateString(locale, form));
  const seeAll = () => onTab("movements");
  const split = { movements: figures.ofMonth, currency, onNew };

  return (
    <>
      <BookHeader
        title={t("acc_title")}
        currency={currency}
        onCurrencyChange={onCurrencyChange}
        about={
          <>
            <p className="text-sm font-semibold text-brand">{t("acc_subtitle")}</p>
            <p className="text-sm text-muted max-sm:text-xs">{t("acc_intro")}</p>
          </>
        }
      >
        <SelectField
          label={t("acc_month")}
          labelHidden
          value={month}
          onChange={onMonthChange}
          options={months.map(({ key, first }) => ({
            value: key,
            label: named(first, { month: "long", year: "numeric" }),
          }))}
        />
      </BookHeader>
      <div className="flex items-center gap-2 rounded-xl border border-brand-line bg-brand-soft px-3 py-2 max-sm:hidden">
        <IconTile icon={ChartNoAxesCombined} />
        <p className="text-xs text-muted">
          <span className="block text-sm font-bold text-ink">{t("acc_banner_title")}</span>
          {t("acc_banner_text")}
        </p>
      </div>
      <MonthFigures figures={figures} currency={currency} onCollect={seeAll} />
      <div className="grid grid-cols-1 gap-4 lg:grid-cols-2 xl:grid-cols-[5fr_4fr_3fr]">
        <TitledCard title={t("acc_evolution")} className="lg:max-xl:col-span-2">
          <BarChart
            label={t("acc_evolution")}
            top={figures.top}
            leastHeight={3}
            formatValue={(amount) => formatMoney(amount, currency, locale)}
            series={[
              { label: t("acc_incomes"), color: "hue-green bg-hue" },
              { label: t("acc_expenses"), color: "hue-red bg-hue" },
            ]}
            groups={figures.bars.map(({ key, first, income, expenses }) => ({
              label: named(first, { month: barMonth }),
              values: [income, expenses],
              emphasized: key === month,
            }))}
            className="max-sm:*:last:text-[12px] max-sm:[&_li>span]:px-0 max-sm:[&_li>span]:whitespace-nowrap"
          />
        </TitledCard>
        <SplitPanel {...split} type="expense" total={figures.expenses} />
        <PendingMovements movements={movements} onSeeAll={seeAll} />
        <RecentMovements movements={movements} onSeeAll={seeAll} onFirst={() => onNew("income")} />
        <SplitPanel {...split} type="income" total={figures.income} />
        <TitledCard title={t("acc_shortcuts")}>
          <Shortcuts
            items={[
              { label: t("acc_sc_income"), icon: Plus, run: () => onNew("income") },
              { label: t("acc_sc_movements"), icon: ArrowLeftRight, run: seeAll },
              { label: t("acc_sc_expense"), icon: Minus, run: () => onNew("expense") },
              { label: t("acc_sc_expenses"), icon: ReceiptText, run: () => onTab("expenses") },
            ]}
          />
        </TitledCard>
      </div>
    </>
  );
}
