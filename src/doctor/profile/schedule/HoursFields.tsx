import { useI18n } from "@/i18n/useI18n";
import { PickerField } from "../fields/PickerField";
import type { Hours } from "./drafts";

interface HoursFieldsProps {
  hours: Hours;
  onChange: (hours: Partial<Hours>) => void;
}

export function HoursFields({ hours, onChange }: HoursFieldsProps) {
  const { t } = useI18n();
  const field = (name: keyof Hours, label: string) => (
    <PickerField
      type="time"
      label={`${t("docappt_time")} · ${label}`}
      value={hours[name]}
      onChange={(time) => onChange({ [name]: time })}
      className="flex-1"
    />
  );
  return (
    <div className="col-span-full flex gap-x-2 gap-y-4 max-sm:flex-col">
      {field("start", t("sched_date_from"))}
      <span aria-hidden className="mb-3 self-end text-muted max-sm:hidden rtl:-scale-x-100">
        →
      </span>
      {field("end", t("sched_date_to"))}
    </div>
  );
}
