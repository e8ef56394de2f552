import { useI18n } from "@/i18n/useI18n";
import { TextField } from "@/ui/fields/TextField";
import type { PrefProps } from "./PrefBox";

const TIMES = {
  check_time: { shownBy: "morning_check", label: "fcare_morning", hint: "fcare_morning_hint", usual: "" },
  checkin_time: {
    shownBy: "daily_checkin",
    label: "fcare_checkin",
    hint: "fcare_checkin_hint",
    usual: "10:00",
  },
} as const;

interface PrefTimeProps extends PrefProps {
  field: keyof typeof TIMES;
  /** Says that nothing happens without a kiosk, in place of what will happen. */
  lacksKiosk?: boolean;
}

/** The time of a daily check, while that check is on. */
export function PrefTime({ person, onSave, field, lacksKiosk }: PrefTimeProps) {
  const { t } = useI18n();
  const { shownBy, label, hint, usual } = TIMES[field];
  if (!person[shownBy]) return null;
  return (
    <div className="flex flex-wrap items-center gap-x-4 gap-y-2 ps-9 pb-3">
      <p className="min-w-0 flex-1 basis-48 text-xs text-muted">
        {t(lacksKiosk ? "fcare_morning_needs_kiosk" : hint)}
      </p>
      <TextField
        type="time"
        label={t(label)}
        labelHidden
        value={person[field] || usual}
        onChange={(time) => time && onSave(person.patient_id, { [field]: time })}
        className="w-40"
      />
    </div>
  );
}
