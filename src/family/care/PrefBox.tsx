import { useI18n } from "@/i18n/useI18n";
import { Checkbox } from "@/ui/fields/Checkbox";
import type { FamilyPanelEntry, FamilyPrefs } from "./api";

const LABELS = {
  weekly_summary: "fcare_weekly",
  morning_check: "fcare_morning",
  routine_alert: "fcare_routine",
  daily_checkin: "fcare_checkin",
} as const;

export interface PrefProps {
  person: FamilyPanelEntry;
  onSave: (patientId: string, change: FamilyPrefs) => void;
}

/** One thing to be warned about. The warning at a fixed time takes the place of the one about the routine. */
export function PrefBox({ person, onSave, field }: PrefProps & { field: keyof typeof LABELS }) {
  const { t } = useI18n();
  const isRoutine = field === "routine_alert";
  return (
    <Checkbox
      label={t(LABELS[field])}
      checked={person[field] ?? isRoutine}
      disabled={isRoutine && person.morning_check}
      onChange={(on) => onSave(person.patient_id, { [field]: on })}
    />
  );
}
