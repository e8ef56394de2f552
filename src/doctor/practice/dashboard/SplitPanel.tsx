import { ChartPie } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { TitledCard } from "@/ui/TitledCard";
import {
  type AccountingMovement,
  categorySplit,
  ExpensePalette,
  IncomePalette,
  isExpenseLike,
  isIncomeLike,
} from "../accounting/movements";
import { DonutChart } from "./DonutChart";
import { EmptyHint } from "./EmptyHint";

const SIDES = {
  income: {
    isChosen: isIncomeLike,
    palette: IncomePalette,
    title: "acc_income_split",
    total: "acc_total_income",
    empty: "acc_no_income_month",
    add: "acc_add_income_plus",
    tone: "brand",
  },
  expense: {
    isChosen: isExpenseLike,
    palette: ExpensePalette,
    title: "acc_expense_split",
    total: "acc_total_expenses",
    empty: "acc_no_expenses_month",
    add: "acc_add_expense_plus",
    tone: "danger",
  },
} as const;

interface SplitPanelProps {
  type: keyof typeof SIDES;
  /** Those that count in the month. */
  movements: readonly AccountingMovement[];
  total: number;
  currency: string;
  onNew: (type: keyof typeof SIDES) => void;
}

/** The month's income or expenses by category. */
export function SplitPanel({ type, movements, total, currency, onNew }: SplitPanelProps) {
  const { t } = useI18n();
  const side = SIDES[type];
  const items = categorySplit(movements, side.isChosen, side.palette, t);
  return (
    <TitledCard title={t(side.title)} end={<Badge>{t("acc_this_month")}</Badge>}>
      {items.length === 0 ? (
        <EmptyHint
          icon={ChartPie}
          text={t(side.empty)}
          action={t(side.add)}
          tone={side.tone}
          onAction={() => onNew(type)}
        />
      ) : (
        <DonutChart items={items} total={total} totalLabel={t(side.total)} currency={currency} />
      )}
    </TitledCard>
  );
}
