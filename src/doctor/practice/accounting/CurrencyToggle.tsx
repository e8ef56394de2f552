/*
 * Switches between euro and dollar; the caller holds the chosen currency.
 */
import { useI18n } from "@/i18n/useI18n";
import { SegmentedControl } from "@/ui/fields/SegmentedControl";
import type { AccountingCurrency } from "./movements";

interface CurrencyToggleProps {
  currency: AccountingCurrency;
  onChange: (currency: AccountingCurrency) => void;
}

/**
 * Written by hand, so a currency added to AccountingCurrencies doesn't appear here by itself. `as
 * const` keeps the values literal, as AccountingCurrency needs.
 */
const OPTIONS = [
  { value: "EUR", label: "EUR €" },
  { value: "USD", label: "USD $" },
] as const;

export function CurrencyToggle({ currency, onChange }: CurrencyToggleProps) {
  const { t } = useI18n();
  return (
    <SegmentedControl
      label={t("acc_currency")}
      value={currency}
      onChange={onChange}
      options={OPTIONS}
      className="*:px-3 *:whitespace-nowrap"
    />
  );
}
