import { formatMoney } from "@/core/money";
import { useI18n } from "@/i18n/useI18n";
import { invoiceTotals } from "./totals";
import type { InvoiceValues } from "./values";

export function TotalsBox({ values }: { values: InvoiceValues }) {
  const { t, locale } = useI18n();
  const { subtotal, tax, retention, total } = invoiceTotals(values);
  const money = (amount: number) => formatMoney(amount, values.currency, locale);
  const lines = [
    [t("inv_subtotal"), money(subtotal)],
    [t("inv_tax_amount", { r: values.tax_rate || 0 }), money(tax)],
    ...(retention > 0
      ? [[t("inv_retention_amount", { r: values.retention_rate }), `-${money(retention)}`]]
      : []),
    [t("inv_total"), money(total)],
  ];
  return (
    <dl className="flex flex-col gap-1.5 rounded-lg bg-sunken p-4 text-sm">
      {lines.map(([label, amount]) => (
        <div
          key={label}
          className="flex flex-wrap justify-between gap-x-4 border-line-strong last:border-t last:pt-2 last:text-base last:font-bold"
        >
          <dt>{label}</dt>
          <dd className="ms-auto tabular-nums">
            <bdi>{amount}</bdi>
          </dd>
        </div>
      ))}
    </dl>
  );
}
