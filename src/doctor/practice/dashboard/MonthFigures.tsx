import { Clock, Scale, TrendingDown, TrendingUp } from "lucide-react";
import { formatMoney } from "@/core/money";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { FigureCard } from "@/ui/FigureCard";
import type { DashboardFigures } from "./figures";

interface MonthFiguresProps {
  figures: DashboardFigures;
  currency: string;
  onCollect: () => void;
}

export function MonthFigures({ figures, currency, onCollect }: MonthFiguresProps) {
  const { t, locale } = useI18n();
  const { income, expenses, result, toCollect } = figures;
  const money = (amount: number) => (
    <bdi className={amount < 0 ? "text-danger" : undefined}>{formatMoney(amount, currency, locale)}</bdi>
  );
  return (
    <div className="grid grid-cols-2 gap-3 max-sm:large-text:grid-cols-1 sm:gap-4 xl:grid-cols-4">
      <FigureCard label={t("acc_income_month")} value={money(income)} icon={TrendingUp} tone="success">
        <Badge tone="success">{t(income > 0 ? "acc_badge_up_to_date" : "acc_badge_no_income")}</Badge>
      </FigureCard>
      <FigureCard label={t("acc_expense_month")} value={money(expenses)} icon={TrendingDown} tone="danger">
        <Badge tone="danger">{t(expenses > 0 ? "acc_badge_recorded" : "acc_badge_no_expense")}</Badge>
      </FigureCard>
      <FigureCard label={t("acc_result_month")} value={money(result)} icon={Scale} tone="brand">
        <Badge tone={result < 0 ? "danger" : "success"}>
          {t(result < 0 ? "acc_badge_deficit" : "acc_badge_surplus")}
        </Badge>
      </FigureCard>
      <FigureCard
        label={t("acc_pending_to_collect")}
        value={money(toCollect.amount)}
        icon={Clock}
        tone="warning"
        onClick={onCollect}
      >
        {t("acc_n_movements", { n: toCollect.count })}
      </FigureCard>
    </div>
  );
}
