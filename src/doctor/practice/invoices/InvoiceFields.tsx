import { parseServerTime } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import { DateField } from "@/ui/fields/DateField";
import { NumberField } from "@/ui/fields/NumberField";
import { SelectField } from "@/ui/fields/SelectField";
import { TextField } from "@/ui/fields/TextField";
import { Notice } from "@/ui/Notice";
import { CurrencyField } from "../accounting/CurrencyField";
import type { AccountingMovement } from "../accounting/movements";
import { ItemFields } from "./ItemFields";
import { PartyFields } from "./PartyFields";
import type { InvoiceValues } from "./values";

interface InvoiceFieldsProps {
  values: InvoiceValues;
  movement: AccountingMovement | null;
  onEdit: (change: Partial<InvoiceValues>) => void;
}

const PERCENTAGE = { decimals: 2, max: 100 };

/** Who charges whom for what. */
export function InvoiceFields({ values, movement, onEdit }: InvoiceFieldsProps) {
  const { t, locale } = useI18n();
  const field = <Name extends keyof InvoiceValues>(name: Name) => ({
    value: values[name],
    onChange: (value: InvoiceValues[Name]) => onEdit({ [name]: value }),
  });

  return (
    <>
      <div className="grid grid-cols-1 gap-4 sm:grid-cols-2">
        <TextField {...field("invoice_number")} required maxLength={40} label={t("inv_number")} />
        <DateField {...field("issue_date")} required label={t("inv_date")} />
        <CurrencyField {...field("currency")} />
        <SelectField<InvoiceValues["payment_status"]>
          {...field("payment_status")}
          label={t("inv_status")}
          options={[
            { value: "paid", label: t("inv_status_paid") },
            { value: "pending", label: t("inv_status_pending") },
          ]}
        />
      </div>
      {movement && (
        <Notice>
          {t("inv_from_movement", {
            d: parseServerTime(movement.occurred_at)?.toLocaleDateString(locale) ?? "",
          })}
        </Notice>
      )}
      <div className="grid grid-cols-1 gap-4 sm:grid-cols-2">
        <PartyFields {...field("issuer")} legend={t("inv_issuer")} needsNif />
        <PartyFields {...field("recipient")} legend={t("inv_recipient")} />
      </div>
      <ItemFields {...field("items")} />
      <div className="grid grid-cols-1 gap-x-4 gap-y-3 sm:grid-cols-[2fr_3fr_4fr]">
        <NumberField {...field("tax_rate")} {...PERCENTAGE} label={t("inv_tax")} />
        <NumberField {...field("retention_rate")} {...PERCENTAGE} label={t("inv_retention")} />
        <TextField
          {...field("payment_method")}
          maxLength={100}
          label={t("inv_payment_method")}
          placeholder={t("inv_payment_method_ph")}
        />
        <p className="col-span-full text-xs text-muted">{t("inv_tax_hint")}</p>
      </div>
    </>
  );
}
