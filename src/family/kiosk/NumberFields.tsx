import { useI18n } from "@/i18n/useI18n";
import { TextField } from "@/ui/fields/TextField";
import { kioskPhone, type TrustedNumber } from "./kioskSettings";

interface NumberFieldsProps {
  number: TrustedNumber;
  nameLabel: string;
  /** Tells the rows apart for screen readers. */
  row: number;
  onChange: (change: Partial<TrustedNumber>) => void;
}

/** A name and its telephone number. They are somebody else's, so the browser suggests nothing. */
export function NumberFields({ number, nameLabel, row, onChange }: NumberFieldsProps) {
  const { t } = useI18n();
  const field = { labelHidden: true, autoComplete: "off", className: "flex-1 basis-48" };
  return (
    <div className="flex min-w-0 flex-1 flex-wrap gap-2">
      <TextField
        {...field}
        label={`${nameLabel} ${row}`}
        placeholder={nameLabel}
        value={number.name}
        maxLength={40}
        onChange={(name) => onChange({ name })}
      />
      <TextField
        {...field}
        type="tel"
        label={`${t("kset_phone")} ${row}`}
        placeholder={t("kset_phone")}
        value={number.phone}
        onChange={(text) => onChange({ phone: kioskPhone(text) })}
      />
    </div>
  );
}
