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
  MEDICATIONS_CHANGED_EVENT,
  readMedAlarmSnoozes,
  SNOOZE_MS,
  saveMedAlarmSnoozes,
} from "@/health/medicationReminders";
import { logDose, type MedicationPlan } from "@/health/medications";
import { useI18n } from "@/i18n/useI18n";
import { useCurrent } from "@/session/useCurrent";
import { type DueDose, dueDoses, firstPendingDose, snoozeKey, stillAsked, withTaken } from "./alarm/dueDoses";
import type { MedicationAlarmScreen } from "./alarm/MedicationAlarmScreen";
import { useMedicationPlan } from "./alarm/useMedicationPlan";
import { usePhoneReminders } from "./alarm/usePhoneReminders";

export type MedicationAlarmProps = BackendAccess;

interface Alarm {
  items: DueDose[];
  /** For a try: nothing is marked. */
  test: boolean;
  /** The plan's day and the device's. Once either has passed, marking the dose would mark another day's. */
  planDate: string;
  day: string;
}

/** Rings when the signed-in patient has something to take, and keeps the phone's reminders up to date. */
export function MedicationAlarm(props: MedicationAlarmProps) {
  return <OnePersonsAlarm key={personOf(props.authHeaders)} {...props} />;
}

function OnePersonsAlarm(access: MedicationAlarmProps) {
  const { t } = useI18n();
  const current = useCurrent(access);
  const { plan, reload, change, whileHeld } = useMedicationPlan(access);
  const [alarm, setAlarm] = useState<Alarm>();
  /** Doses that were answered as taken, but could not be marked, each with its day. */
  const [unsaved, setUnsaved] = useState<string[]>([]);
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
      reload();
    };
    const timer = setInterval(closeAtMidnight, 1000);
    return () => clearInterval(timer);
  }, [alarm, reload]);

  const showTest = useEffectEvent(() => {
    const item = firstPendingDose(plan?.reminders);
    if (item) show([item], true);
    else notify(t("med_alarm_test_none"));
  });
  useEffect(() => {
    const test = () => showTest();
    window.addEventListener(MED_ALARM_TEST_EVENT, test);
    return () => window.removeEventListener(MED_ALARM_TEST_EVENT, test);
  }, []);

  if (!alarm || !ringing || !Screen) return null;
  const { test, planDate, day } = alarm;
  const dated = (item: DueDose) => `${planDate} ${snoozeKey(item)}`;

  function close(act: () => void) {
    setAlarm(undefined);
    if (day !== localToday()) reload();
    else if (!test) act();
  }

  async function markTaken() {
    change((held) => held && withTaken(held, items));
    const signal = current();
    const saved = await whileHeld(async () => {
      for (const { medication, dose } of items) {
        if (day !== localToday()) throw new Error("The day ended meanwhile");
        await logDose(access, medication.id, dose.time);
      }
    }).then(
      () => true,
      () => false,
    );
    if (signal.aborted) return;
    notify(t(saved ? "med_alarm_saved" : "med_alarm_error"), saved ? "success" : "error");
    if (saved) return window.dispatchEvent(new Event(MEDICATIONS_CHANGED_EVENT));
    setUnsaved((before) => [...before, ...items.map(dated)]);
    reload();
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
      unsaved={!test && items.some((item) => unsaved.includes(dated(item)))}
      onMarkTaken={() => close(() => void markTaken())}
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
