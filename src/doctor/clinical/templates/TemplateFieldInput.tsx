import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { toneLook } from "@/ui/display/tone";

interface TemplateFieldInputProps {
  label: string;
  value: string;
  onChange: (value: string) => void;
}

/** A blank in the line, as wide as what it holds. */
export function TemplateFieldInput({ label, value, onChange }: TemplateFieldInputProps) {
  const { t } = useI18n();
  const width = Math.min(Math.max((value || label).length + 2, 6), 40);
  return (
    <input
      type="text"
      aria-label={label || t("notetpl_ins_field")}
      placeholder={label}
      value={value}
      onChange={(event) => onChange(event.target.value)}
      style={{ width: `${width}ch` }}
      className={classes(
        "m-0.5 h-8 max-w-[calc(100%-0.75em)] rounded-sm border px-1.5 text-start! font-medium placeholder:text-warning",
        value.trim() ? toneLook.brand : toneLook.warning,
      )}
    />
  );
}
