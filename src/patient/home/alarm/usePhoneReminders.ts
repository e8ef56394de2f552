import { useEffect, useEffectEvent } from "react";
import { deviceTimeZone } from "@/core/timeZone";
import { scheduleMedicationNotifications } from "@/health/medicationNotifications";
import { isMedAlarmEnabled } from "@/health/medicationReminders";
import type { MedicationPlan } from "@/health/medications";
import { useI18n } from "@/i18n/useI18n";

/** What the reminders depend on. Most readings of the plan bring nothing new, and the phone is left alone. */
function fingerprintOf({ date, reminders }: MedicationPlan): string {
  return JSON.stringify([
    isMedAlarmEnabled(),
    // A planned reminder keeps its instant: after a journey it would come at another hour than the dose's.
    deviceTimeZone(),
    date,
    reminders.map(({ id, medication_name, dosage, doses }) => [
      id,
      medication_name,
      dosage,
      doses?.map(({ time, taken }) => [time, taken]),
    ]),
  ]);
}

/** Announces the plan's doses by the phone's own notifications, also while the application is closed. */
export function usePhoneReminders(plan: MedicationPlan | undefined) {
  const { t } = useI18n();
  const fingerprint = plan && fingerprintOf(plan);

  const schedule = useEffectEvent(() => {
    void scheduleMedicationNotifications(plan?.reminders ?? [], {
      enabled: isMedAlarmEnabled(),
      title: t("med_notif_title"),
      // Others may see a locked screen: no medicine is named.
      body: (time) => t("med_notif_body", { time: t("med_alarm_at", { time }) }),
      channelName: t("med_notif_channel"),
    });
  });
  useEffect(() => {
    if (fingerprint) schedule();
  }, [fingerprint]);
}
