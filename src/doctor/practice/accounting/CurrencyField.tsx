/*
 * Draws a select of the accounting currencies, each labelled with its bare code, and hands value
 * and onChange through unchanged.
 */
import { useI18n } from "@/i18n/useI18n";
import { SelectField } from "@/ui/fields/SelectField";
import { AccountingCurrencies } from "./movements";

const OPTIONS = AccountingCurrencies.map((code) => ({ value: code, label: code }));

export function CurrencyField(props: { value: string; onChange: (currency: string) => void }) {
  const { t } = useI18n();
  return <SelectField<string> {...props} label={t("acc_currency")} options={OPTIONS} />;
}
