import { useEffect, useEffectEvent, useState } from "react";
import { localToday } from "@/core/dates";
import { personOf } from "@/core/identity";
import { notify } from "@/core/notify";
import type { BackendAccess } from "@/core/request";
import {
  ALARM_CHECK_MS,
  isInCall,
  isMedAlarmEnabled,
  MED_ALARM_TEST_EVENT,
  readMedAlarmSnoozes,
  SNOOZE_MS,
  saveMedAlarmSnoozes,
} from "@/health/medicationReminders";
import type { MedicationPlan } from "@/health/medications";
import { useI18n } from "@/i18n/useI18n";
import { useWindowEvent } from "@/session/useWindowEvent";
import { type DueDose, dueDoses, firstPendingDose, snoozeKey, stillAsked } from "./alarm/dueDoses";
import type { MedicationAlarmScreen } from "./alarm/MedicationAlarmScreen";
import { type DatedDoses, useMedicationPlan } from "./alarm/useMedicationPlan";
import { usePhoneReminders } from "./alarm/usePhoneReminders";

type MedicationAlarmProps = BackendAccess;

interface Alarm extends DatedDoses {
  /** For a try: nothing is marked. */
  test: boolean;
}

/** Rings when the signed-in patient has something to take, and keeps the phone's reminders up to date. */
export function MedicationAlarm(props: MedicationAlarmProps) {
  return <OnePersonsAlarm key={personOf(props.authHeaders)} {...props} />;
}

function OnePersonsAlarm(access: MedicationAlarmProps) {
  const { t } = useI18n();
  const { plan, reload, markTaken, isUnsaved } = useMedicationPlan(access);
  const [alarm, setAlarm] = useState<Alarm>();
  const items = alarm && plan ? itemsLeft(alarm, plan) : [];
  const ringing = items.length > 0;
  const Screen = useAlarmScreen(plan);
  usePhoneReminders(plan);

  const show = (items: DueDose[], test: boolean) =>
    setAlarm({ items, test, planDate: plan?.date ?? "", day: localToday() });

  const ring = useEffectEvent(() => {
    if (!plan || !isMedAlarmEnabled() || isInCall()) return;
    const items = dueDoses(plan.reminders, readMedAlarmSnoozes(plan.date));
    if (items.length === 0) return;
    show(items, false);
    // Before the first touch a browser refuses to vibrate, and complains.
    if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.([500, 250, 500, 250, 500]);
  });
  // Every plan that arrives is looked at right away, and so is what else is due when an alarm closes.
  useEffect(() => {
    if (!plan || ringing) return;
    // One that closed because of a newer plan would otherwise come back with a later one.
    setAlarm(undefined);
    ring();
    const timer = setInterval(() => ring(), ALARM_CHECK_MS);
    return () => clearInterval(timer);
  }, [plan, ringing]);

  useEffect(() => {
    if (!alarm) return;
    const closeAtMidnight = () => {
      if (alarm.day === localToday()) return;
      setAlarm(undefined);
      void reload();
    };
    const timer = setInterval(closeAtMidnight, 1000);
    return () => clearInterval(timer);
  }, [alarm, reload]);

  useWindowEvent(MED_ALARM_TEST_EVENT, () => {
    const item = firstPendingDose(plan?.reminders);
    if (item) show([item], true);
    else notify(t("med_alarm_test_none"));
  });

  if (!alarm || !ringing || !Screen) return null;
  const { test, planDate, day } = alarm;
  const doses = { items, planDate, day };

  function close(act: () => void) {
    setAlarm(undefined);
    if (day !== localToday()) void reload();
    else if (!test) act();
  }

  function snooze() {
    const end = Date.now() + SNOOZE_MS;
    const ends = Object.fromEntries(items.map((item) => [snoozeKey(item), end]));
    saveMedAlarmSnoozes(planDate, { ...readMedAlarmSnoozes(planDate), ...ends });
  }

  return (
    <Screen
      items={items}
      test={test}
      unsaved={!test && isUnsaved(doses)}
      onMarkTaken={() => close(() => void markTaken(doses))}
      onSnooze={() => close(snooze)}
    />
  );
}

function itemsLeft({ items, test, planDate }: Alarm, { date, reminders }: MedicationPlan): DueDose[] {
  if (planDate !== date) return [];
  return test ? items : stillAsked(items, reminders, readMedAlarmSnoozes(date));
}

/** Fetched with the first plan: when it is time, there may be no connection. */
function useAlarmScreen(plan: MedicationPlan | undefined) {
  const [Screen, setScreen] = useState<typeof MedicationAlarmScreen>();
  const wanted = !Screen && plan;
  useEffect(() => {
    if (!wanted) return;
    import("./alarm/MedicationAlarmScreen").then(
      (module) => setScreen(() => module.MedicationAlarmScreen),
      // Tried again with the next plan.
      () => {},
    );
  }, [wanted]);
  return Screen;
}
