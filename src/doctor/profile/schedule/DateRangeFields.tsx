import { useI18n } from "@/i18n/useI18n";
import { PickerField } from "../fields/PickerField";

interface DateRangeFieldsProps {
  from: string;
  to: string;
  /** The last day has no part in what is made. */
  oneDay?: boolean;
  onChange: (dates: { from?: string; to?: string }) => void;
}

export function DateRangeFields({ from, to, oneDay, onChange }: DateRangeFieldsProps) {
  const { t } = useI18n();
  return (
    <>
      <PickerField
        type="date"
        label={t("sched_date_from")}
        value={from}
        onChange={(from) => onChange({ from })}
      />
      <PickerField
        type="date"
        label={t("sched_date_to")}
        min={from || undefined}
        disabled={oneDay}
        value={to}
        onChange={(to) => onChange({ to })}
      />
    </>
  );
}
