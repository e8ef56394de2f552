/*
 * Lays out one person's notification settings, each field bound by name to the person's entry and
 * saved through the `onSave` in the spread props. No draft is kept here.
 */
import { useI18n } from "@/i18n/useI18n";
import { PrefBox, type PrefProps } from "../care/PrefBox";
import { PrefTime } from "../care/PrefTime";
import { routineHint } from "../care/personStatus";

export function AlertPreferences(props: PrefProps) {
  const { t } = useI18n();
  // Handed to the two time fields alone; the boxes don't get it.
  const lacksKiosk = !props.person.has_kiosk;
  const hint = routineHint(props.person, t);
  return (
    <div className="min-w-0">
      <PrefBox {...props} field="weekly_summary" />
      <PrefBox {...props} field="morning_check" />
      <PrefTime {...props} field="check_time" lacksKiosk={lacksKiosk} />
      <PrefBox {...props} field="routine_alert" />
      {hint && <p className="-mt-1.5 ps-9 pb-2 text-xs text-muted">{hint}</p>}
      <PrefBox {...props} field="daily_checkin" />
      <PrefTime {...props} field="checkin_time" lacksKiosk={lacksKiosk} />
    </div>
  );
}
