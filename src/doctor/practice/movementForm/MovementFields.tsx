import { useI18n } from "@/i18n/useI18n";
import { DateField } from "@/ui/fields/DateField";
import { NumberField } from "@/ui/fields/NumberField";
import { SelectField } from "@/ui/fields/SelectField";
import { TextArea } from "@/ui/fields/TextArea";
import { TextField } from "@/ui/fields/TextField";
import { CurrencyField } from "../accounting/CurrencyField";
import {
  isExpenseLike,
  MovementSources,
  MovementStatuses,
  MovementTypes,
  movementStatus,
  optionsOf,
} from "../accounting/movements";
import { MarkedChoices } from "./MarkedChoices";
import { categoriesOf, type MovementValues, withType } from "./values";

export interface MovementFieldsProps {
  values: MovementValues;
  onEdit: (change: Partial<MovementValues>) => void;
}

/** What every movement has. */
export function MovementFields({
  values,
  onEdit,
  onAmountReadable,
}: MovementFieldsProps & { onAmountReadable: (readable: boolean) => void }) {
  const { t } = useI18n();
  const field = (name: keyof MovementValues) => ({
    value: values[name],
    onChange: (value: string) => onEdit({ [name]: value }),
  });
  const needsCategory = values.type === "expense";

  return (
    <>
      <MarkedChoices
        label={t("acc_type")}
        choices={MovementTypes}
        value={values.type}
        onChange={(type) => onEdit(withType(values, type))}
      />
      <div className="grid grid-cols-1 gap-4 sm:grid-cols-2">
        <NumberField
          {...field("amount")}
          onReadable={onAmountReadable}
          required
          nothingStored
          decimals={2}
          min={0.01}
          label={`${t("acc_amount")} *`}
          placeholder="0.00"
        />
        <CurrencyField {...field("currency")} />
        <TextArea
          {...field("description")}
          required
          rows={2}
          minLength={2}
          maxLength={500}
          label={`${t("acc_col_description")} *`}
          placeholder={t(isExpenseLike(values) ? "acc_description_ph_expense" : "acc_description_ph_income")}
          className="col-span-full"
        />
        <DateField
          {...field("occurred_at")}
          required
          type="datetime-local"
          label={`${t("acc_date_time")} *`}
        />
        <SelectField
          {...field("category")}
          required={needsCategory}
          label={`${t("acc_category")}${needsCategory ? " *" : ""}`}
          options={[{ value: "", label: t("acc_choose_category") }, ...optionsOf(t, categoriesOf(values))]}
        />
        <SelectField {...field("source")} label={t("acc_source")} options={optionsOf(t, MovementSources)} />
        <TextField
          {...field("external_reference")}
          maxLength={255}
          label={`${t("acc_reference")} (${t("acc_optional")})`}
          placeholder={t("acc_reference_ph")}
        />
      </div>
      <MarkedChoices
        {...field("status")}
        label={t("acc_status")}
        choices={MovementStatuses.map(({ id }) => movementStatus({ type: values.type, status: id }))}
      />
    </>
  );
}
