import { useI18n } from "@/i18n/useI18n";
import { SelectField } from "@/ui/fields/SelectField";
import { TextArea } from "@/ui/fields/TextArea";
import { TextField } from "@/ui/fields/TextField";
import { optionsOf, PaymentMethods } from "../accounting/movements";
import type { MovementFieldsProps } from "./MovementFields";

/** What only money that goes out has. */
export function ExpenseFields({ values, onEdit }: MovementFieldsProps) {
  const { t } = useI18n();
  return (
    <section className="grid grid-cols-1 gap-4 border-t border-line pt-5 sm:grid-cols-2">
      <h2 className="col-span-full font-bold">{t("acc_expense_details")}</h2>
      <TextField
        maxLength={255}
        label={t("acc_supplier")}
        placeholder={t("acc_supplier_ph")}
        value={values.supplier_name}
        onChange={(supplier_name) => onEdit({ supplier_name })}
      />
      <SelectField
        label={t("acc_payment_method")}
        value={values.payment_method}
        onChange={(payment_method) => onEdit({ payment_method })}
        options={[{ value: "", label: t("acc_choose") }, ...optionsOf(t, PaymentMethods)]}
      />
      <TextArea
        rows={2}
        maxLength={2000}
        label={t("acc_notes")}
        placeholder={t("acc_notes_ph")}
        value={values.notes}
        onChange={(notes) => onEdit({ notes })}
        className="col-span-full"
      />
    </section>
  );
}
